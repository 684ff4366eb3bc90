type LanguageCode =
  'en' | 'es' | 'fr' | 'ja' | 'zh' | 'ru' | 'de' | 'pt' | 'hi' | 'id' | 'he' | 'ko' | 'it' | 'ar';

export interface Message {
  readonly body: string;
}

/** A message of an alert. */
export interface TitledMessage extends Message {
  readonly title: string;
}

/** One fixed text of the runner's own components in every language that they speak. */
export type LocalizedMessages<M extends Message = Message> = Readonly<Record<LanguageCode, M>>;
