import { language } from '../device/language';
import type { LocalizedMessages, Message } from './localizedMessages';

/** The text in the language of the person's device, or else in English. */
export function getLocalizedText<M extends Message>(messages: LocalizedMessages<M>): M {
  const code = language.code();
  return Object.hasOwn(messages, code) ? messages[code as keyof LocalizedMessages] : messages.en;
}
