import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { couponSize } from '../parts/couponCard';
import { coin, ticket } from '../parts/everydayThings';
import { badge, headline, note, phrase } from '../parts/lettering';
import { colour, type Colour } from '../parts/palette';
import { headBath } from '../parts/people';
import { scissors } from '../parts/salonTools';
import { group, place, turn, type Art } from '../parts/shapes';
import { wordmark } from '../parts/wordmark';

const { width, height } = couponSize;

/** The gift for a new member: the head bath. */
export const firstDownload: Picture = {
  name: 'first-download',
  width,
  height,
  art: group(
    backdrop(width, height, colour.blush),
    place(244, 142, 1.02, headBath()),
    badge('アプリ初回限定', 90, 68, 102),
    ...['頭', '浸', '浴'].map((letter, i) =>
      headline(letter, 90, 122 + i * 40, 34, { align: 'middle', spacing: 0 }),
    ),
    phrase('HEAD SPA', 90, 232, 11, { align: 'middle', spacing: 0.16 }),
  ),
};

/** Stands in for a coupon without a picture. */
const placeholder = (name: string, words: string, tint: Colour, thing: Art): Picture => ({
  name,
  width,
  height,
  art: group(
    backdrop(width, height, tint, { x: 180, y: 112, r: 60 }),
    place(180, 112, 0.72, thing),
    wordmark(180, 208, 90),
    note(words, 180, 232, 12, { align: 'middle', fill: colour.walnut }),
  ),
});

export const couponPlaceholder = placeholder(
  'coupon-placeholder',
  '会員限定クーポン',
  colour.sand,
  turn(
    -8,
    ticket(colour.copper, place(-18, 0, 0.5, turn(60, scissors(15, colour.white, colour.white))), 146, 84),
  ),
);

export const bonusPlaceholder = placeholder(
  'bonus-placeholder',
  'ポイント特典',
  colour.sage,
  group(turn(-8, ticket(colour.white, [], 146, 84)), place(-14, 4, 1, coin(30))),
);
