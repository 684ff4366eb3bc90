import { screen } from '../../../authoring';
import { leavingPage } from './leavingPage';

export default screen('  ログアウト', () => leavingPage({ title: 'ログアウト', answer: 'ログアウトする' }));
