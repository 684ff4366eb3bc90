import { colour, mix, type Colour } from './palette';
import { circle, flat, group, inside, line, mirror, oval, solid, strandLines, strands, type Art, type Curve } from './shapes';

export interface Looks {
  hair: 'long' | 'bob' | 'bun' | 'short';
  hairColour: Colour;
  skin?: Colour;
  clothes: Colour;
  eyes?: 'open' | 'closed';
  glasses?: boolean;
  apron?: Colour;
}

const face =
  'M-30 -8C-30 -34 -17 -46 0 -46C17 -46 30 -34 30 -8C30 6 27 18 20 27C14 35 7 40 0 40C-7 40 -14 35 -20 27C-27 18 -30 6 -30 -8Z';
const neck = 'M-12 24L-12 52C-12 60 -20 64 -30 67L0 84L30 67C20 64 12 60 12 52L12 24Z';
const shoulders =
  'M-17 60C-30 67 -50 70 -62 78C-76 88 -80 108 -82 150L82 150C80 108 76 88 62 78C50 70 30 67 17 60C12 72 -12 72 -17 60Z';

/** A calm face that is nobody's: closed or open eyes, a hint of a nose, a smile. */
export function features(eyes: 'open' | 'closed' = 'open'): Art {
  const eye =
    eyes === 'closed'
      ? line('M-19 0C-16 4 -10 4 -7 0', colour.walnut)
      : group(flat(oval(-12.5, -0.5, 2.5, 3.1), colour.walnut), line('M-18 -3.4C-15 -6.4 -10 -6.4 -7 -3.6', colour.walnut));
  const brow = line('M-20 -13C-16 -16 -11 -16 -7 -14', colour.chestnut);
  const cheek = flat(oval(-18, 11, 6, 4), '#eaa993', 0.35);
  const half = group(eye, brow, cheek);
  return group(
    half,
    mirror(half),
    line('M1 6C3 10 2.5 12 -0.5 12.4', '#c58f78'),
    line('M-7 21.5C-3.5 26 3.5 26 7 21.5', '#b4604f'),
  );
}

const tones = (hair: Colour): Colour[] => [hair, mix(hair, colour.honey, 0.1), hair, mix(hair, colour.walnut, 0.2)];

const leftBack: Record<Looks['hair'], [Curve, Curve]> = {
  long: [
    [[0, -56], [-40, -58], [-46, -20], [-44, 10], [-42, 40], [-60, 60], [-50, 104]],
    [[0, -56], [-10, -50], [-12, -10], [-14, 10], [-16, 40], [-12, 80], [-24, 112]],
  ],
  bob: [
    [[0, -56], [-42, -58], [-48, -20], [-46, 2], [-45, 20], [-46, 34], [-34, 42]],
    [[0, -56], [-10, -50], [-10, -10], [-10, 10], [-10, 20], [-12, 36], [-16, 40]],
  ],
  bun: [
    [[0, -56], [-34, -56], [-38, -26], [-35, -4], [-34, 6], [-31, 14], [-24, 22]],
    [[0, -56], [-10, -50], [-10, -10], [-10, 0], [-10, 10], [-10, 20], [-10, 26]],
  ],
  short: [
    [[0, -56], [-34, -57], [-38, -28], [-34, -8], [-33, -2], [-32, 2], [-30, 6]],
    [[0, -56], [-10, -50], [-10, -10], [-10, 0], [-10, 2], [-10, 4], [-10, 6]],
  ],
};

/** Hair that falls from a parting right of the middle, over the forehead to both sides. */
function fringe(hair: Looks['hair'], hairColour: Colour): Art {
  const far: Curve =
    hair === 'short'
      ? [[12, -50], [-14, -58], [-34, -48], [-33, -8]]
      : [[10, -54], [-22, -60], [-40, -40], [-35, 8]];
  const near: Curve =
    hair === 'short'
      ? [[14, -46], [8, -30], [-18, -26], [-30, -14]]
      : [[10, -50], [2, -34], [-20, -24], [-30, 8]];
  const farRight: Curve =
    hair === 'short'
      ? [[10, -50], [24, -56], [36, -44], [33, -8]]
      : [[8, -54], [28, -58], [40, -40], [35, 8]];
  const nearRight: Curve =
    hair === 'short'
      ? [[10, -46], [18, -36], [26, -30], [30, -14]]
      : [[9, -48], [16, -34], [27, -22], [30, 8]];
  const shades = tones(hairColour);
  return group(strands(farRight, nearRight, 4, shades), strands(far, near, 6, shades));
}

/** Head and shoulders, the middle of the face at 0, 0; about 170 wide and 210 high. */
export function person(looks: Looks): Art {
  const { hair, hairColour, skin = colour.skin, clothes, eyes, glasses, apron } = looks;
  const shades = tones(hairColour);
  const [outer, inner] = leftBack[hair];
  const side = strands(outer, inner, 8, shades);
  return group(
    hair === 'bun' ? solid(circle(4, -64, 17), hairColour, 4) : '',
    side,
    mirror(side),
    flat(neck, mix(skin, colour.copper, 0.22)),
    solid(shoulders, clothes, 5),
    apron ? inside(shoulders, flat('M-34 150L-30 96C-20 100 20 100 30 96L34 150Z', apron), line('M-30 96L-24 64M30 96L24 64', apron, 4)) : '',
    solid(face, skin, 3),
    features(eyes),
    fringe(hair, hairColour),
    glasses ? line(`${circle(-12.5, 0, 9.5)}${circle(12.5, 0, 9.5)}M-3 -1C-1 -3 1 -3 3 -1`, colour.ink) : '',
  );
}

export { strandLines };
