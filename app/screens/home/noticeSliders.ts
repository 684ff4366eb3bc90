import { all, imageSlider, navigate, type Records, when } from '../../../authoring';
import { type Salon, お知らせ } from '../../schema';
import { isMember, isVisitor } from '../shared/people';
import { isAllShops, isMyShop } from '../shared/shops';

const forEverybody = all(お知らせ)
  .where(notice => isAllShops(notice.店舗情報))
  .sortedBy(notice => notice.created_at);

const slider = (notices: Records<Salon, 'お知らせ'>) =>
  imageSlider(
    notices,
    ({ 画像, タイトル }) => ({ image: 画像, accessibleName: タイトル, action: navigate('お知らせ詳細') }),
    {
      above: 0,
      height: 260,
      autoplay: { autoplayTime: 3 },
      dots: { showDots: true, position: 'inside', activeColor: '@primary', inactiveColor: '#ddd' },
    },
  );

/** The salon's notices; members also get those of their shop. */
export const noticeSliders = [
  when(isMember, slider(forEverybody.or(notice => isMyShop(notice.店舗情報)))),
  when(isVisitor, slider(forEverybody)),
];
