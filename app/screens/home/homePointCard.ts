import { back, button, navigate, screen, when } from '../../../authoring';
import { me } from '../../schema';
import { logoBar } from '../shared/bars';
import { completeProfile, passStaffCheck, toNextStamp } from '../shared/gates';
import { heading } from '../shared/heading';
import { pageSwitch } from '../shared/pageSwitch';
import { isMember } from '../shared/people';
import { homeTiles } from './homeTiles';
import { logInBanner } from './logInBanner';
import { noticeSliders } from './noticeSliders';
import { pointCard } from './pointCard';
import { staffList } from './staffList';

/** The staff can type their code instead of having the shop's QR code scanned. */
const toStaffCode = [passStaffCheck, completeProfile, toNextStamp('スタッフ', 'modal')];

export default screen('Home Point Card', () => [
  logoBar(back),
  pageSwitch('ホーム'),
  noticeSliders,
  pointCard(),
  logInBanner,
  when(isMember, [
    button('スタッフ認証でスタンプを受け取る', toStaffCode, { type: 'outlined' }),
    button('スタンプ注意事項', navigate('スタンプ注意事項', 'modal'), { type: 'text' }),
  ]),
  when(me.利用店舗.isFilled, heading(me.利用店舗.店舗名, 24)),
  homeTiles(),
  staffList(),
]);
