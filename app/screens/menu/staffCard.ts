import { cardList, navigate, screen } from '../../../authoring';
import { closableCard, popUp } from '../shared/popUp';
import { tappedItem } from './tappedItem';

export default screen('おすすめメニュー詳細', popUp, () =>
  closableCard(
    cardList(
      tappedItem,
      ({ 写真, 料理名, 肩書き, 紹介文 }) => ({
        media: { image: 写真, shape: 'portrait' },
        title: { text: 料理名 },
        subtitle: { text: 肩書き },
        body: { text: 紹介文 },
        button1: {
          text: '指名して予約する',
          background: true,
          backgroundColor: '@secondary',
          styles: { text: { color: '@primary' } },
          onPress: navigate('スタッフview', 'floatUp'),
        },
      }),
      { cardStyles: { rounding: 0 } },
    ),
    { padding: 0, iconSize: 46 },
  ),
);
