import type { Picture } from '../picture';
import { couponCard, couponSize } from '../parts/couponCard';
import { gift } from '../parts/everydayThings';
import { colour } from '../parts/palette';
import { headBath, person } from '../parts/people';
import { comb, dyeBowl, jar, pumpBottle, scissors, sprig, towels } from '../parts/salonTools';
import { circle, group, line, place, risingFrom, solid, turn } from '../parts/shapes';

const coupon = (name: string, offer: Parameters<typeof couponCard>[0]): Picture => ({
  name: `coupon-${name}`,
  ...couponSize,
  art: couponCard(offer),
});

const bubbles = [
  [-56, 20, 9],
  [-44, -18, 6],
  [-60, -40, 11],
  [50, 10, 12],
  [62, -24, 7],
  [46, -48, 9],
  [-30, -54, 5],
] as const;

export const coupons: readonly Picture[] = [
  coupon('cut', {
    service: 'カット',
    gain: '20%OFF',
    tint: colour.sand,
    thing: group(place(-20, 2, 0.94, turn(-14, scissors())), place(34, 0, 0.84, turn(76, comb()))),
  }),
  coupon('fringe', {
    service: '前髪カット',
    gain: '無料',
    tint: colour.blush,
    thing: risingFrom(
      0,
      0,
      62,
      place(0, -2, 0.78, person({ hair: 'bob', hairColour: colour.walnut, clothes: colour.sage })),
    ),
  }),
  coupon('spring-colour', {
    service: '春のカラー',
    gain: '1,000円OFF',
    tint: colour.sage,
    thing: group(
      place(-46, 44, 0.8, turn(-16, sprig(colour.moss, 5))),
      place(6, 4, 1, dyeBowl(colour.rouge)),
    ),
  }),
  coupon('colour', {
    service: 'カラー',
    gain: '2,000円OFF',
    tint: colour.sand,
    thing: dyeBowl(colour.copper),
  }),
  coupon('styling', {
    service: 'ヘアセット',
    gain: '30%OFF',
    tint: colour.mist,
    thing: risingFrom(
      0,
      0,
      62,
      place(0, 6, 0.7, person({ hair: 'bun', hairColour: colour.chestnut, clothes: colour.ink })),
    ),
  }),
  coupon('member', {
    service: '会員様限定',
    gain: '10%OFF',
    tint: colour.blush,
    thing: gift(colour.white, colour.copper),
  }),
  coupon('head-bath', {
    service: '初回限定',
    gain: '頭浸浴',
    tint: colour.sage,
    thing: risingFrom(0, 0, 62, place(0, 10, 0.5, headBath(colour.walnut, colour.white))),
  }),
  coupon('treatment', {
    service: 'トリートメント',
    gain: '無料',
    tint: colour.sand,
    thing: group(place(-26, -2, 0.92, pumpBottle(colour.blush)), place(30, 18, 0.86, jar())),
  }),
  coupon('head-spa', {
    service: 'ヘッドスパ',
    gain: '無料',
    tint: colour.mist,
    thing: group(place(-34, 42, 0.9, turn(-10, sprig(colour.moss, 5))), place(10, 26, 1.1, towels())),
  }),
  coupon('soda-spa', {
    service: '炭酸スパ',
    gain: '無料',
    tint: colour.water,
    thing: group(
      pumpBottle(),
      ...bubbles.map(([x, y, r]) =>
        group(solid(circle(x, y, r), colour.mist, 2), line(circle(x, y, r), colour.lake)),
      ),
    ),
  }),
  coupon('shampoo', {
    service: '抽選限定',
    gain: 'シャンプー',
    tint: colour.blush,
    thing: group(place(-24, 0, 1, pumpBottle()), place(30, 6, 0.88, pumpBottle(colour.sage))),
  }),
];
