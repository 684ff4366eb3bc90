import { cardList, navigate, screen } from '../../../authoring';
import { administratorPopUp, closableCard } from '../shared/popUp';
import { tappedItem } from './tappedItem';

export default screen('おすすめ編集❶', administratorPopUp, () =>
  closableCard(
    cardList(
      tappedItem,
      ({ 写真, 料理名, 価格 }) => ({
        media: { image: 写真, shape: 'square' },
        title: { text: 料理名 },
        body: { text: ['￥', 価格.withCommas] },
        button1: {
          text: '編集',
          background: true,
          backgroundColor: '#0345df',
          styles: { text: { color: '@primary' } },
          onPress: navigate('おすすめ編集❷'),
        },
      }),
      { cardStyles: { rounding: 1 } },
    ),
    { close: navigate('おすすめメニュー設定'), padding: 0, iconSize: 46 },
  ),
);
