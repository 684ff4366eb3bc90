import { all, horizontalImageList, navigate } from '../../../authoring';
import { メニュー } from '../../schema';
import { heading } from '../shared/heading';
import { isMyShop } from '../shared/shops';

/** The staff of the member's shop, or of all shops for people without one. The table also holds the menu. */
export const staffList = () => [
  heading('スタッフ紹介', 24),
  horizontalImageList(
    all(メニュー)
      .where(person => [person.スタッフ紹介.店舗名.isFilled, isMyShop(person.スタッフ紹介)])
      .sortedBy(person => person.表示順),
    ({ 写真, 料理名, 紹介文 }) => ({
      image: 写真,
      bottomBarText: { bbTitle: 料理名, bbSubtitle: 紹介文 },
      clickActions: navigate('おすすめメニュー詳細', 'modal'),
    }),
    {
      imageChild: { imageRounding: 8 },
      bottomBarStyle: { enabled: true, bbBackground: true, bbBackgroundColor: '@primary', bbShadow: true },
    },
  ),
];
