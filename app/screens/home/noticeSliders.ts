import { all, imageSlider, navigate, type Records, section, when } from '../../../authoring';
import { type Salon, お知らせ } from '../../schema';
import { isMember, isVisitor } from '../shared/people';
import { isAllShops, isMyShop } from '../shared/shops';

const forEverybody = all(お知らせ)
  .where(notice => isAllShops(notice.店舗情報))
  .sortedBy(notice => notice.created_at);

const HEIGHT = 260;

const slider = (notices: Records<Salon, 'お知らせ'>) =>
  imageSlider(
    notices,
    ({ 画像, タイトル }) => ({ image: 画像, accessibleName: タイトル, action: navigate('お知らせ詳細') }),
    {
      height: HEIGHT,
      autoplay: { autoplayTime: 3 },
      dots: { showDots: true, position: 'inside', activeColor: '@primary', inactiveColor: '#ddd' },
    },
  );

/** The salon's notices; members also get those of their shop. Their place is kept until they arrive. */
export const noticeSliders = section(
  [
    when(isMember, slider(forEverybody.or(notice => isMyShop(notice.店舗情報)))),
    when(isVisitor, slider(forEverybody)),
  ],
  { above: 0, side: 0, height: HEIGHT, padding: 0, gap: 0, backgroundColor: '#f5f2ec' },
);
