import { screen } from '../../../authoring';
import { introductionPage } from './introductionPage';
import { stepBack } from './stepBack';

export default screen('イントロ1-2', { background: '@primary' }, () => [
  introductionPage('introduction2', 'イントロ1-3'),
  stepBack,
]);
