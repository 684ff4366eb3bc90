import type { LocalizedMessages } from './localizedMessages';

/** For what was asked for and didn't come. */
export const notLoadedMessages: LocalizedMessages = {
  en: { body: 'Could not be loaded.' },
  es: { body: 'No se pudo cargar.' },
  fr: { body: 'Le chargement a échoué.' },
  ja: { body: '読み込めませんでした。' },
  zh: { body: '无法加载。' },
  ru: { body: 'Не удалось загрузить.' },
  de: { body: 'Konnte nicht geladen werden.' },
  pt: { body: 'Não foi possível carregar.' },
  hi: { body: 'लोड नहीं हो सका।' },
  id: { body: 'Tidak dapat dimuat.' },
  he: { body: 'הטעינה נכשלה.' },
  ko: { body: '불러올 수 없습니다.' },
  it: { body: 'Impossibile caricare.' },
  ar: { body: 'تعذّر التحميل.' },
};

export const tryAgainMessages: LocalizedMessages = {
  en: { body: 'Try again' },
  es: { body: 'Reintentar' },
  fr: { body: 'Réessayer' },
  ja: { body: 'もう一度試す' },
  zh: { body: '重试' },
  ru: { body: 'Повторить' },
  de: { body: 'Erneut versuchen' },
  pt: { body: 'Tentar de novo' },
  hi: { body: 'फिर कोशिश करें' },
  id: { body: 'Coba lagi' },
  he: { body: 'ניסיון נוסף' },
  ko: { body: '다시 시도' },
  it: { body: 'Riprova' },
  ar: { body: 'إعادة المحاولة' },
};
