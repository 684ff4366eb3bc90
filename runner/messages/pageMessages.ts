import type { LocalizedMessages } from './localizedMessages';

export const previousPageMessages: LocalizedMessages = {
  en: { body: 'Previous page' },
  es: { body: 'Página anterior' },
  fr: { body: 'Page précédente' },
  ja: { body: '前のページ' },
  zh: { body: '上一页' },
  ru: { body: 'Предыдущая страница' },
  de: { body: 'Vorherige Seite' },
  pt: { body: 'Página anterior' },
  hi: { body: 'पिछला पेज' },
  id: { body: 'Halaman sebelumnya' },
  he: { body: 'העמוד הקודם' },
  ko: { body: '이전 페이지' },
  it: { body: 'Pagina precedente' },
  ar: { body: 'الصفحة السابقة' },
};

export const nextPageMessages: LocalizedMessages = {
  en: { body: 'Next page' },
  es: { body: 'Página siguiente' },
  fr: { body: 'Page suivante' },
  ja: { body: '次のページ' },
  zh: { body: '下一页' },
  ru: { body: 'Следующая страница' },
  de: { body: 'Nächste Seite' },
  pt: { body: 'Próxima página' },
  hi: { body: 'अगला पेज' },
  id: { body: 'Halaman berikutnya' },
  he: { body: 'העמוד הבא' },
  ko: { body: '다음 페이지' },
  it: { body: 'Pagina successiva' },
  ar: { body: 'الصفحة التالية' },
};

export const newTabMessages: LocalizedMessages = {
  en: { body: 'Open in a new tab' },
  es: { body: 'Abrir en una pestaña nueva' },
  fr: { body: 'Ouvrir dans un nouvel onglet' },
  ja: { body: '新しいタブで開く' },
  zh: { body: '在新标签页中打开' },
  ru: { body: 'Открыть в новой вкладке' },
  de: { body: 'In neuem Tab öffnen' },
  pt: { body: 'Abrir em uma nova aba' },
  hi: { body: 'नए टैब में खोलें' },
  id: { body: 'Buka di tab baru' },
  he: { body: 'פתיחה בכרטיסייה חדשה' },
  ko: { body: '새 탭에서 열기' },
  it: { body: 'Apri in una nuova scheda' },
  ar: { body: 'فتح في علامة تبويب جديدة' },
};
