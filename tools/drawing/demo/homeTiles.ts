import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { calendar, coin, fortuneBox, passport, phone, pin, ticket } from '../parts/everydayThings';
import { headline, note } from '../parts/lettering';
import { colour, type Colour } from '../parts/palette';
import { stylingChair, jar, mirrorGlass, pumpBottle } from '../parts/salonTools';
import { box, flat, group, place, turn, type Art } from '../parts/shapes';
import { cityShop } from '../parts/places';

const WORDS = 144;

/** A phone of 320 points cuts off 37 points on each side. */
const tile = (name: string, title: string, words: string, tint: Colour, thing: Art): Picture => ({
  name: `tile-${name}`,
  width: 358,
  height: 144,
  art: group(
    backdrop(358, 144, tint, { x: 263, y: 72, r: 58 }),
    place(263, 72, 1, thing),
    // The longest ones end before the circle, too.
    headline(title, 44, 72, Math.min(20, WORDS / title.length)),
    note(words, 44, 98, 12, { fill: colour.walnut }),
  ),
});

const website = group(
  flat(box(-60, -100, 120, 200), colour.linen),
  place(0, 20, 0.46, cityShop()),
  flat(box(-40, 52, 80, 7, 3.5), colour.stone),
  flat(box(-40, 66, 56, 7, 3.5), colour.stone),
);

export const homeTiles: readonly Picture[] = [
  tile(
    'point-card',
    'ポイントカード',
    'ご来店でポイントを獲得',
    colour.blush,
    group(turn(-8, ticket(colour.white, [], 118, 70)), place(-12, 2, 1, coin(24))),
  ),
  tile('fortune', 'おみくじ', '2週間に1度の運だめし', colour.sand, place(0, 8, 0.8, fortuneBox())),
  tile('reservation', 'WEB予約', 'ご希望の日時をえらぶだけ', colour.sage, place(0, 2, 0.9, calendar(8))),
  tile('website', '公式サイト', '最新のスタイルをチェック', colour.mist, place(0, 0, 0.58, phone(website))),
  tile(
    'online-store',
    'オンラインストア',
    'サロンの仕上がりをご自宅で',
    colour.sand,
    group(place(-22, -2, 0.8, pumpBottle()), place(22, 17, 0.72, jar())),
  ),
  tile(
    'shops',
    '店舗情報',
    '営業時間とアクセス',
    colour.blush,
    group(place(-22, 4, 0.52, mirrorGlass()), place(-22, 20, 0.5, stylingChair()), place(28, 2, 0.7, pin())),
  ),
  tile(
    'passport',
    'サブスクパスポート',
    '毎月のサロン通いをお得に',
    colour.mist,
    place(8, 0, 0.9, turn(8, passport())),
  ),
];
