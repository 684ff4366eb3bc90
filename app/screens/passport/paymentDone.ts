import { button, navigate, screen } from '../../../authoring';
import { resultPage } from '../shared/animationPage';

export default screen('  16', { centred: true }, () =>
  resultPage('done', 'お手続きが完了しました', button('ホームへ', navigate('ホーム'))),
);
