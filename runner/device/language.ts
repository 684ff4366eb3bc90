import { getLocales } from 'expo-localization';
import type { Language } from './contracts/language';

export const language: Language = {
  tag: () => getLocales()[0].languageTag || 'en-US',
  // Older phones name some languages by withdrawn codes ("iw" for Hebrew), but not in their tags.
  code: () => language.tag().split('-')[0]!.toLowerCase(),
};
