import { language } from '../../runner/device/language';
import { chooseLocales } from './chooseLocales';

// The engine brings the data of these locales itself.
for (const locale of chooseLocales(language.tag(), language.code())) {
  console.log(`Loaded "${locale}" locale data`);
}
