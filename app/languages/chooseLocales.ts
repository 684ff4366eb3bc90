/** Regions that write numbers, dates or times unlike the rest of their language. */
const regions = new Set(
  (
    'ar-DZ ar-KW ar-LY ar-MA ar-SA ar-TN de-AT de-CH en-AU en-CA en-GB en-IE en-IL en-IN en-NZ en-SG es-DO ' +
    'es-MX es-US fr-CA fr-CH it-CH nl-BE sr-Cyrl uz-Latn'
  ).split(' '),
);

const languages = new Set(
  (
    'af ar az be bg bm bn bo br bs ca cs cy da de el en eo es et eu fa fi fil fo fr fy ga gd gl gu he hi hr hu ' +
    'hy id is it ja jv ka kk km kn ko ku ky lb lo lt lv mi mk ml mn mr ms mt my nb ne nl nn pa pl pt ro ru sd ' +
    'se si sk sl sq sr sv sw ta te tg th tk tr tzm ug uk ur uz vi yo zh'
  ).split(' '),
);

/** Which locales' data the device's language needs: the region's own, and the language's unless that covers it. */
export function chooseLocales(tag: string, code: string): readonly string[] {
  const language = languages.has(code) ? code : 'en';
  if (!regions.has(tag)) return [language];
  return tag.split('-')[0] === code ? [tag] : [tag, language];
}
