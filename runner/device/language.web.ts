import type { Language } from './contracts/language';

export const language: Language = {
  tag: () => navigator.language || 'en-US',
  code: () => language.tag().split('-')[0]!.toLowerCase(),
};
