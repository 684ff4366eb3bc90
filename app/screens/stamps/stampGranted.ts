import { button, navigate, screen } from '../../../authoring';
import { resultPage } from '../shared/animationPage';

export default screen(' Complete', { centred: true }, () =>
  resultPage('done', 'ポイントをゲットしました！', button('ホーム画面へ戻る', navigate('ホーム'))),
);
