import { icon, label, layers, navigate, row, screen, section, together, when } from '../../../authoring';
import { me } from '../../schema';
import { logoBar } from '../shared/bars';
import { pageSwitch } from '../shared/pageSwitch';
import { isMember } from '../shared/people';
import { tabBar } from '../shared/tabBar';
import { banner } from './banner';
import { homeTiles } from './homeTiles';
import { logInBanner } from './logInBanner';
import { noticeSliders } from './noticeSliders';
import { staffList } from './staffList';

const pointsAndShop = section(
  row([
    together(
      [
        when(me.利用店舗.isFilled, label(me.利用店舗.店舗名, { fontSize: 12 })),
        label([me.ポイント数.withCommas, ' ポイント'], { fontSize: 20, fontWeight: '700' }),
      ],
      { gap: 0 },
    ),
    icon({ iconName: 'chevron-right' }),
  ]),
  { tap: navigate('Home Point Card'), backgroundColor: '#f5f2ec', borderRadius: 8 },
);

const reservationBanner = banner('reservationBanner', {
  accessibleName: 'WEB予約はこちら',
  tap: navigate('web予約', 'floatUp'),
});

export default screen('ホーム', { onVisit: when(me.退会済, navigate('復元不可', 'modal')) }, () => [
  logoBar(),
  pageSwitch('ホーム'),
  noticeSliders,
  when(isMember, pointsAndShop),
  homeTiles(),
  staffList(),
  section(layers([logInBanner, when(isMember, reservationBanner)], { side: 0 }), {
    pinned: 'bottom',
    side: 0,
    padding: 0,
    backgroundColor: '@background',
  }),
  tabBar('ホーム'),
]);
