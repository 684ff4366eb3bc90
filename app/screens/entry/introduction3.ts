import { screen } from '../../../authoring';
import { introductionPage, pageBefore } from './introductionPage';

export default screen('イントロ1-3', { background: '@primary' }, () => [
  introductionPage('introduction3', '年代'),
  pageBefore,
]);
