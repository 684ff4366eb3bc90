/*
 * Builds a hanging ball whose halves swing open, let ribbons and scraps out and close again.
 * Everything hangs from one origin at the top of the ball, so halves and ribbons turn around it or
 * near it. Scraps and ribbons lie behind the halves. Both are gone before the ball is shut at
 * frame 232.
 */
import { bow } from '../parts/everydayThings';
import { colour, type Colour } from '../parts/palette';
import { flat, line, mirror, place, solid, type Art } from '../parts/shapes';
import { layer, moving, type Animation, type Moving, type Scale } from './animation';
import { through } from './movement';
import { dot, leaf, spark, strip } from './scraps';

const [opens, closes] = [14, 206];
const r = 48;
/** Where the halves of the ball hang. */
const [x, y] = [150, 36];

/**
 * The left half, with its top at 0, 0 so that it swings from there; the right one is its mirror
 * image.
 */
const half = solid(`M0 0A${r} ${r} 0 0 0 0 ${2 * r}Z`, colour.honey, 5);

/**
 * Opens past the angle and settles, then sags by an eighth, from 62 to 54.25 degrees, before it
 * shuts.
 */
const wing = (angle: number, art: Art): Moving =>
  moving(
    {
      degrees: through(
        [opens, 0],
        [opens + 28, angle, 'springing'],
        [closes, angle - angle / 8],
        [closes + 26, 0],
      ),
    },
    art,
  );

/** A paper ribbon that rolls out of the ball and back into it. */
const ribbon = (at: number, length: number, fill: Colour): Moving => {
  // Full width but no height: the ribbon unrolls downwards from its upper end.
  const rolled: Scale = [1, 0];
  const long: Scale = [1, 1];
  // Ribbons further out start later: 24 points aside gives frame 26, 9 points gives 21.
  const start = opens + 4 + Math.abs(at) / 3;
  return moving(
    {
      x: at,
      y: 6,
      scale: through<Scale>(
        [start, rolled],
        [start + 36, long, 'springing'],
        [closes - 18, long],
        [closes + 8, rolled],
      ),
      degrees: through([start, 0], [start + 60, at / 4], [start + 120, at / 12], [closes, at / 4]),
    },
    flat(
      `M-5 0C7 ${length * 0.3} -17 ${length * 0.6} -5 ${length}L0 ${length - 6}L5 ${length}C-7 ${length * 0.6} 17 ${length * 0.3} 5 0Z`,
      fill,
    ),
  );
};

/**
 * Four shapes and five colours repeat as a pair only after 20, so the 18 scraps all differ.
 */
const scraps = [strip, leaf, dot, spark];
const papers = [colour.honey, colour.rouge, colour.sage, colour.water, colour.copper];

function falling(i: number): Moving {
  // The fraction of a multiple spreads the scraps without chance, so each run writes the same
  // file. For scrap 1 it gives a start at 38.56 and a drift of 29.5.
  const scattered = (step: number) => (i * step) % 1;
  const start = opens + 6 + 64 * scattered(0.29);
  // The latest scrap starts at about 79.5 and is gone at 203.5, just before the ball begins to
  // close at 206.
  const end = start + 124;
  const drift = 250 * (scattered(0.618) - 0.5);
  return moving(
    {
      x: through([start, drift / 5], [end, drift, 'slowing']),
      y: through([start, 34], [end, 252, 'steady']),
      degrees: through([start, i * 40], [end, i * 40 + (i % 2 ? 270 : -270), 'steady']),
      scale: through([start, 0], [start + 14, 1], [end - 24, 1], [end, 0]),
    },
    scraps[i % scraps.length]!(papers[i % papers.length]!),
  );
}

/** A paper ball opens over the winner, rains and closes again. */
export const lotteryWon: Animation = {
  name: 'lottery-won',
  framesPerSecond: 60,
  frames: 240,
  still: 96,
  layers: [
    layer('scraps', { x, y }, ...Array.from({ length: 18 }, (_, i) => falling(i))),
    layer(
      'ribbons',
      { x, y },
      ribbon(-24, 112, colour.rouge),
      ribbon(24, 120, colour.sage),
      ribbon(-8, 150, colour.water),
      ribbon(9, 136, colour.blush),
    ),
    layer('ball', { x, y }, wing(62, half), wing(-62, mirror(half))),
    layer(
      'bow',
      { x, y },
      line(`M0 ${-y}L0 0`, colour.vermilion, 3),
      place(0, 24, 0.95, bow(colour.vermilion)),
    ),
  ],
};
