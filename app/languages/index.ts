import { language } from '../../runner/device/language';
import { chooseLocales } from './chooseLocales';
import { loadLocaleData } from './localeData';

for (const locale of chooseLocales(language.tag(), language.code())) {
  loadLocaleData(locale);
  console.log(`Loaded "${locale}" locale data`);
}
