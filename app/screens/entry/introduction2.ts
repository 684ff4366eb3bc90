import { screen } from '../../../authoring';
import { introductionPage, pageBefore } from './introductionPage';

export default screen('イントロ1-2', { background: '@primary' }, () => [
  introductionPage('introduction2', 'イントロ1-3'),
  pageBefore,
]);
