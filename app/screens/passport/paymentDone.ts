import { button, navigate, screen } from '../../../authoring';
import { resultPage } from '../shared/animationPage';

export default screen('  16', { centred: true }, () =>
  resultPage('done', 'お支払いが完了しました', button('ホームへ', navigate('ホーム'))),
);
