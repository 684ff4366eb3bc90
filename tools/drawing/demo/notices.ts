import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { bell, clock, gift, hangingSign, ticket, windChime } from '../parts/everydayThings';
import { headline, note, phrase } from '../parts/lettering';
import { colour, type Colour } from '../parts/palette';
import { dyeBowl, jar, pumpBottle, sprig, towels } from '../parts/salonTools';
import { group, place, turn, type Art } from '../parts/shapes';

/** Shown across the whole width; the slider's dots lie over the lowest 40 points. */
const notice = (name: string, title: string, words: string, tint: Colour, thing: Art): Picture => ({
  name: `notice-${name}`,
  width: 390,
  height: 260,
  art: group(
    backdrop(390, 260, tint, { x: 195, y: 90, r: 74 }),
    place(195, 90, 1, thing),
    headline(title, 195, 192, 22, { align: 'middle' }),
    note(words, 195, 216, 13, { align: 'middle', fill: colour.walnut }),
  ),
});

export const notices: readonly Picture[] = [
  notice(
    'summer-holiday',
    '夏季休業のお知らせ',
    '休業中もWEB予約を承ります',
    colour.mist,
    place(0, 2, 1.06, windChime()),
  ),
  notice('opening-hours', '営業時間のお知らせ', 'ご来店の前にご確認ください', colour.sand, clock()),
  notice(
    'closed',
    '臨時休業のお知らせ',
    'ご不便をおかけいたします',
    colour.stone,
    place(0, 18, 1, hangingSign(phrase('本日休業', 0, 7, 20, { align: 'middle' }))),
  ),
  notice(
    'campaign',
    '会員限定キャンペーン',
    'アプリ会員さまだけの特典です',
    colour.blush,
    group(
      place(-64, 26, 0.8, turn(-14, ticket(colour.white, [], 84, 50))),
      place(4, 6, 1, gift(colour.white, colour.copper)),
    ),
  ),
  notice(
    'colours',
    'ヘアカラーのご案内',
    '髪をいたわりながら染めます',
    colour.blush,
    place(0, 10, 0.9, dyeBowl(colour.copper)),
  ),
  notice(
    'menu',
    'メニューのご案内',
    'ご予約の際にお申しつけください',
    colour.mist,
    group(place(-34, 42, 0.9, turn(-10, sprig(colour.moss, 5))), place(10, 26, 1.1, towels())),
  ),
  notice(
    'products',
    'ヘアケアのご案内',
    'サロンの仕上がりをご自宅で',
    colour.sand,
    group(place(-24, 0, 0.94, pumpBottle()), place(30, 18, 0.86, jar())),
  ),
  notice('general', 'サロンからのお知らせ', 'くわしくは本文をご覧ください', colour.sage, bell()),
];
