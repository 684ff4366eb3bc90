import { button, label, navigate, screen, when } from '../../../authoring';
import { me } from '../../schema';
import { logoBar } from '../shared/bars';
import { completeProfile, passStaffCheck, toNextStamp } from '../shared/gates';
import { pageSwitch } from '../shared/pageSwitch';
import { isMember, isVisitor } from '../shared/people';
import { homeTiles } from './homeTiles';
import { noticeSliders } from './noticeSliders';
import { pointCard } from './pointCard';
import { staffList } from './staffList';

export default screen('Home Point Card', () => [
  logoBar(),
  pageSwitch('ホーム'),
  noticeSliders,
  pointCard(),
  when(isVisitor, button('サインイン', navigate('サインインが必要です', 'modal'))),
  when(isMember, [
    button(
      'スタッフ認証でスタンプを受け取る',
      [passStaffCheck, completeProfile, toNextStamp('スタッフ', 'modal')],
      {
        type: 'outlined',
      },
    ),
    button('スタンプ注意事項', navigate('スタンプ注意事項', 'modal'), { type: 'text' }),
  ]),
  when(me.利用店舗.isFilled, label(me.利用店舗.店舗名, { above: 24, fontSize: 18, fontWeight: '700' })),
  homeTiles(),
  staffList(),
]);
