import { screen } from '../../../authoring';
import { readingPage } from './readingPage';
import { termsOfUseText } from './termsOfUseText';

export default screen('  利用規約', () => readingPage('利用規約', termsOfUseText));
