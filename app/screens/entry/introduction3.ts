import { screen } from '../../../authoring';
import { introductionPage } from './introductionPage';
import { stepBack } from './stepBack';

export default screen('イントロ1-3', { background: '@primary' }, () => [
  introductionPage('introduction3', '年代'),
  stepBack,
]);
