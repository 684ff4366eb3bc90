import { all, horizontalImageList, navigate, when } from '../../../authoring';
import { メニュー } from '../../schema';
import { heading } from '../shared/heading';
import { isMyShop } from '../shared/shops';
import { tiles } from './homeTiles';

/** The staff of the member's shop, or of all shops for people without one. The table also holds the menu. */
const staff = all(メニュー)
  .where(person => [person.スタッフ紹介.店舗名.isFilled, isMyShop(person.スタッフ紹介)])
  .sortedBy(person => person.表示順);

/** Stands below the tiles, and so comes after them: nobody finds it elsewhere a moment later. */
export const staffList = () =>
  when(
    tiles.haveCome,
    when(staff.isFilled, [
      heading('スタッフ紹介', 24),
      horizontalImageList(
        staff,
        ({ 写真, 料理名, 紹介文 }) => ({
          image: 写真,
          bottomBarText: { bbTitle: 料理名, bbSubtitle: 紹介文 },
          clickActions: navigate('おすすめメニュー詳細', 'modal'),
        }),
        {
          imageChild: { imageRounding: 8 },
          bottomBarStyle: {
            enabled: true,
            bbBackground: true,
            bbBackgroundColor: '@primary',
            bbShadow: true,
          },
        },
      ),
    ]),
  );
