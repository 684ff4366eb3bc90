import { screen } from '../../../authoring';
import { leavingPage } from './leavingPage';

export default screen('  ログアウト', { centred: true }, () =>
  leavingPage({ title: 'ログアウト', answer: 'ログアウトする' }),
);
