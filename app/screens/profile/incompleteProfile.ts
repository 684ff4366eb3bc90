import { button, navigate, screen } from '../../../authoring';
import { messageCard, popUp } from '../shared/popUp';

export default screen('未登録フォーム', popUp, () =>
  messageCard('新規登録が完了していません。', button('登録フォームへ進む', navigate('年代'))),
);
