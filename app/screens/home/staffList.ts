import { all, horizontalImageList, label, navigate } from '../../../authoring';
import { メニュー } from '../../schema';
import { isMyShop } from '../shared/shops';

/** The staff of the member's shop. */
export const staffList = () => [
  label('スタッフ紹介', { above: 24, fontSize: 18, fontWeight: '700' }),
  horizontalImageList(
    all(メニュー)
      .where(person => isMyShop(person.スタッフ紹介))
      .sortedBy(person => person.表示順),
    ({ 写真, 料理名, 紹介文 }) => ({
      image: 写真,
      bottomBarText: { bbTitle: 料理名, bbSubtitle: 紹介文 },
      clickActions: navigate('おすすめメニュー詳細'),
    }),
  ),
];
