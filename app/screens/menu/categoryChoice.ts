import { button, navigate, screen } from '../../../authoring';
import { administratorPopUp, closableCard } from '../shared/popUp';

export default screen('メニューカテゴリ編集❶', administratorPopUp, () =>
  closableCard(
    [
      button('カテゴリ内のメニュー編集', navigate('メニュー設定')),
      button('カテゴリ編集', navigate('メニューカテゴリ編集❷')),
    ],
    { rounded: true, iconSize: 32 },
  ),
);
