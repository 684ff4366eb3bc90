/*
 * Draws people in two ways: a portrait with chosen hair and clothes, and a bather seen from above
 * with the hair spread in a basin. Both put the same face on the same bust around 0, 0.
 * Symmetrical parts are drawn for the left and mirrored, while locks of hair are strips that
 * `strands` fills in between two curves. Every pair of curves needs the same number of points,
 * since they are blended point by point.
 */
import { colour, mix, type Colour } from './palette';
import {
  circle,
  flat,
  group,
  inside,
  line,
  mirror,
  oval,
  solid,
  strands,
  type Art,
  type Curve,
} from './shapes';

/**
 * Without `skin` the palette's own is used, and without `eyes` they are open. A missing apron or
 * pair of glasses adds no shapes.
 */
interface Looks {
  hair: 'long' | 'bob' | 'bun' | 'short';
  hairColour: Colour;
  skin?: Colour;
  clothes: Colour;
  eyes?: 'open' | 'closed';
  glasses?: boolean;
  apron?: Colour;
}

const faceOutline =
  'M-30 -8C-30 -34 -17 -46 0 -46C17 -46 30 -34 30 -8C30 6 27 18 20 27C14 35 7 40 0 40C-7 40 -14 35 -20 27C-27 18 -30 6 -30 -8Z';
/**
 * Reaches down to 84, behind the clothes, so that skin fills the neckline, which dips to 69 in the
 * middle.
 */
const neck = 'M-12 24L-12 52C-12 60 -20 64 -30 67L0 84L30 67C20 64 12 60 12 52L12 24Z';
/**
 * Also the outline to which an apron is clipped, so a change here alters both.
 */
const shoulders =
  'M-17 60C-30 67 -50 70 -62 78C-76 88 -82 110 -86 190L86 190C82 110 76 88 62 78C50 70 30 67 17 60C12 72 -12 72 -17 60Z';

const crown = 'M-31 -10C-33 -44 -18 -56 0 -56C18 -56 33 -44 31 -10Z';
/**
 * `to` is the level at which the hair ends; larger values hang lower.
 */
const behindNeck = (to: number): string =>
  `M-34 ${to}L-36 -10C-36 -44 -18 -56 0 -56C18 -56 36 -44 36 -10L34 ${to}Z`;

/**
 * `strands` repeats these in order. The plain colour stands between the lighter and the darker
 * tone, so those two never touch.
 */
export const hairTones = (hair: Colour): Colour[] => [
  hair,
  mix(hair, colour.honey, 0.14),
  hair,
  mix(hair, colour.walnut, 0.22),
];

/** The left side of the hair behind the face, from its outer edge to its inner one. */
const sides: Record<Looks['hair'], [Curve, Curve]> = {
  long: [
    [
      [0, -56],
      [-40, -58],
      [-46, -20],
      [-44, 10],
      [-42, 40],
      [-60, 60],
      [-50, 104],
    ],
    [
      [0, -56],
      [-10, -50],
      [-12, -10],
      [-14, 10],
      [-16, 40],
      [-12, 80],
      [-24, 112],
    ],
  ],
  bob: [
    [
      [0, -56],
      [-42, -58],
      [-48, -20],
      [-46, 2],
      [-45, 20],
      [-46, 34],
      [-34, 44],
    ],
    [
      [0, -56],
      [-10, -50],
      [-10, -10],
      [-10, 10],
      [-10, 20],
      [-12, 36],
      [-16, 42],
    ],
  ],
  bun: [
    [
      [0, -56],
      [-34, -56],
      [-38, -26],
      [-35, -4],
      [-34, 6],
      [-31, 14],
      [-27, 24],
    ],
    [
      [0, -56],
      [-10, -50],
      [-10, -10],
      [-16, 0],
      [-20, 10],
      [-24, 20],
      [-27, 24],
    ],
  ],
  short: [
    [
      [0, -56],
      [-34, -57],
      [-38, -28],
      [-34, -8],
      [-33, -2],
      [-32, 2],
      [-30, 8],
    ],
    [
      [0, -56],
      [-10, -50],
      [-10, -10],
      [-16, 0],
      [-20, 2],
      [-26, 6],
      [-30, 8],
    ],
  ],
};

/** Hair that falls from a parting over the forehead, each side from its outer edge to its inner one. */
const fringes: Record<'swept' | 'cropped', { left: [Curve, Curve]; right: [Curve, Curve] }> = {
  swept: {
    left: [
      [
        [12, -57],
        [-20, -63],
        [-41, -42],
        [-34, 12],
      ],
      [
        [14, -50],
        [8, -34],
        [-22, -30],
        [-32, 14],
      ],
    ],
    right: [
      [
        [10, -57],
        [30, -60],
        [41, -40],
        [34, 12],
      ],
      [
        [13, -50],
        [16, -36],
        [28, -28],
        [32, 14],
      ],
    ],
  },
  cropped: {
    left: [
      [
        [16, -56],
        [-16, -66],
        [-40, -50],
        [-34, -6],
      ],
      [
        [18, -46],
        [6, -28],
        [-20, -34],
        [-30, -10],
      ],
    ],
    right: [
      [
        [14, -56],
        [30, -58],
        [38, -42],
        [34, -6],
      ],
      [
        [17, -46],
        [20, -36],
        [28, -30],
        [30, -10],
      ],
    ],
  },
};

/** A calm face that is nobody's, its middle at 0, 0. */
function face(skin: Colour, eyes: Looks['eyes'] = 'open'): Art {
  // Just the left eye; `mirror` in the drawing below supplies the right one.
  const eye =
    eyes === 'closed'
      ? line('M-19 0C-16 4 -10 4 -7 0', colour.walnut)
      : group(
          flat(oval(-12.5, -0.5, 2.5, 3.1), colour.walnut),
          line('M-18 -3.4C-15 -6.4 -10 -6.4 -7 -3.6', colour.walnut),
        );
  const half = group(
    eye,
    line('M-20 -13C-16 -16 -11 -16 -7 -14', colour.chestnut),
    flat(oval(-18, 11, 6, 4), colour.rouge, 0.35),
  );
  // The nose bends to one side and the mouth crosses the middle, so both stay out of the mirrored
  // half.
  return group(
    solid(faceOutline, skin, 3),
    half,
    mirror(half),
    line('M1 6C3 10 2.5 12 -0.5 12.4', mix(skin, colour.copper, 0.7)),
    line('M-7 21.5C-3.5 26 3.5 26 7 21.5', colour.vermilion),
  );
}

const bust = (skin: Colour, clothes: Colour): Art =>
  group(flat(neck, mix(skin, colour.copper, 0.22)), solid(shoulders, clothes, 5));

/** Head and shoulders, the middle of the face at 0, 0; about 170 wide, from -58 down to wherever the picture ends. */
export function person(looks: Looks): Art {
  const { hair, hairColour, skin = colour.skin, clothes, eyes, glasses, apron } = looks;
  const tones = hairTones(hairColour);
  // Eight strips run through the four tones twice. This is the left side, which is used again
  // mirrored.
  const side = strands(...sides[hair], 8, tones);
  const { left, right } = fringes[hair === 'short' ? 'cropped' : 'swept'];
  // Fills the space behind the strips. Long hair goes down to 80 and a bob to 40; the bun and
  // short hair stop at -10, which leaves the neck free.
  const behind = hair === 'long' ? behindNeck(80) : hair === 'bob' ? behindNeck(40) : crown;
  // The order runs from back to front: bun, hair behind, sides, bust, apron, face, fringe,
  // glasses. With the bust earlier, long hair would fall over the clothes; with the face later, it
  // would cover the fringe.
  return group(
    hair === 'bun' ? solid(circle(4, -64, 17), hairColour, 4) : [],
    flat(behind, mix(hairColour, colour.ink, 0.18)),
    side,
    mirror(side),
    bust(skin, clothes),
    apron
      ? inside(
          shoulders,
          flat('M-36 190L-30 96C-20 100 20 100 30 96L36 190Z', apron),
          line('M-30 96L-24 64M30 96L24 64', apron, 4),
        )
      : [],
    face(skin, eyes),
    strands(...right, 4, tones),
    strands(...left, 6, tones),
    glasses ? line(`${circle(-12.5, 0, 9.5)}${circle(12.5, 0, 9.5)}M-3 -1C-1 -3 1 -3 3 -1`) : [],
  );
}

/** The house's head bath from above: eyes closed, the hair afloat in warm water. */
export const headBath = (hairColour: Colour = colour.chestnut, robe: Colour = colour.sage): Art =>
  group(basin(), hairAfloat(hairColour), bather(hairColour, robe));

/** Round, with water in it and the rings that a head leaves there. */
export function basin(rings: Art = line(`${circle(0, -18, 92)}${circle(0, -18, 78)}`, colour.white)): Art {
  // One outline serves as water and as clip. The paler disc has the same radius but lies 6 up and
  // 6 to the left, so a darker crescent remains at the lower right.
  const water = circle(0, -18, 100);
  return group(
    flat(circle(7, -8, 112), colour.walnut, 0.1),
    solid(circle(0, -18, 112), colour.white, 6),
    flat(water, colour.water),
    inside(water, flat(circle(-6, -24, 100), mix(colour.water, colour.white, 0.35))),
    rings,
  );
}

/**
 * Outer edge of the hair first, then the edge near the head. Both end at 70, 34, so the strands
 * run together there.
 */
const afloat: [Curve, Curve] = [
  [
    [-30, 26],
    [-92, 24],
    [-96, -94],
    [-8, -100],
    [66, -104],
    [104, -38],
    [70, 34],
  ],
  [
    [-26, 30],
    [-30, -10],
    [-30, -48],
    [0, -48],
    [38, -48],
    [42, -8],
    [70, 34],
  ],
];

/**
 * More strands make finer ones over the same area. With 16, the last begins at 15/16 of the way,
 * and its overlap is capped at the inner curve.
 */
export const hairAfloat = (hairColour: Colour, count = 16): Art =>
  strands(...afloat, count, hairTones(hairColour));

/**
 * The oval behind the face leaves a rim of hair, about 5 wide at the sides and 8 at the top.
 */
export const bather = (hairColour: Colour, robe: Colour): Art =>
  group(flat(oval(0, -8, 35, 46), hairColour), bust(colour.skin, robe), face(colour.skin, 'closed'));
