import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { calendar, passport } from '../parts/everydayThings';
import { badge, headline, note, phrase } from '../parts/lettering';
import { colour, mix, type Colour } from '../parts/palette';
import { person } from '../parts/people';
import { jar, pumpBottle, sprig } from '../parts/salonTools';
import { box, circle, flat, group, inside, line, oval, place, solid, turn, type Art } from '../parts/shapes';

/** A bar that lies over the page, just above the tabs. */
function bar(name: string, title: string, words: string, tint: Colour, face: Art): Picture {
  const edge = box(0, 0, 358, 64, 12);
  return {
    name,
    width: 358,
    height: 64,
    art: group(
      inside(
        edge,
        backdrop(358, 64, tint),
        flat(circle(44, 32, 24), colour.sand),
        inside(circle(44, 32, 24), face),
      ),
      headline(title, 84, 30, 17, { fill: colour.white }),
      note(words, 84, 49, 12, { fill: colour.sand }),
      line('M326 25L333 32L326 39', colour.white, 2),
    ),
  };
}

export const loginBanner = bar(
  'login-banner',
  'ログインはこちら',
  '会員限定のクーポンとポイント',
  colour.ink,
  place(44, 36, 0.37, person({ hair: 'bob', hairColour: colour.chestnut, clothes: colour.sage })),
);

export const reservationBanner = bar(
  'reservation-banner',
  'WEB予約はこちら',
  '24時間いつでもご予約いただけます',
  colour.ink,
  place(44, 33, 0.32, calendar(8)),
);

export const storeBanner: Picture = {
  name: 'online-store-banner',
  width: 358,
  height: 358,
  art: inside(
    box(0, 0, 358, 358, 16),
    backdrop(358, 358, colour.sand, { x: 179, y: 214, r: 112 }),
    phrase('Parvona', 179, 52, 30, { align: 'middle' }),
    note('オンラインストア', 179, 76, 13, { align: 'middle', fill: colour.walnut }),
    flat(oval(179, 284, 130, 16), mix(colour.sand, colour.walnut, 0.14)),
    solid('M60 268L298 268L298 284C298 292 60 292 60 284Z', colour.white, 3),
    place(106, 200, 1, sprig(colour.moss, 5)),
    place(120, 212, 1.05, pumpBottle(colour.white)),
    place(176, 222, 0.88, pumpBottle(colour.blush)),
    place(244, 236, 0.9, jar()),
    badge('サロンの仕上がりを、ご自宅で', 179, 322, 196),
  ),
};

export const passportBanner: Picture = {
  name: 'passport-banner',
  width: 358,
  height: 144,
  art: group(
    backdrop(358, 144, colour.sage, { x: 278, y: 74, r: 46 }),
    phrase('MEMBERS PASSPORT', 44, 42, 10, { spacing: 0.14 }),
    headline('メンバーズパスポート', 44, 72, 16),
    note('毎月のサロン通いを、もっとお得に', 44, 100, 11, { fill: colour.walnut }),
    place(280, 74, 0.76, turn(8, passport())),
  ),
};

/** What a member taps to update the app: one for each kind of phone. A narrow one cuts off the sides. */
const update = (name: string, system: string, tint: Colour): Picture => ({
  name,
  width: 318,
  height: 106,
  art: group(
    backdrop(318, 106, tint),
    solid(box(42, 20, 38, 66, 8), colour.ink, 2),
    flat(box(46, 25, 30, 56, 4), colour.white),
    line('M61 38L61 62M53 55L61 63L69 55', colour.copper, 2.4),
    headline(`${system}版を更新`, 96, 50, 18),
    note('最新のアプリをダウンロード', 96, 74, 12, { fill: colour.walnut }),
    line('M270 46L277 53L270 60', colour.ink, 2),
  ),
});

export const updateLinks = [
  update('update-ios', 'iOS', colour.sand),
  update('update-android', 'Android', mix(colour.sage, colour.white, 0.3)),
] as const;
