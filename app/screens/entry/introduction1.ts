import { screen } from '../../../authoring';
import { introductionPage } from './introductionPage';

export default screen('イントロ1-1', { background: '@primary' }, () =>
  introductionPage('introduction1', 'イントロ1-2'),
);
