import { colour } from '../parts/palette';
import { basin, bather, hairAfloat } from '../parts/people';
import { circle, flat, line, place, risingFrom } from '../parts/shapes';
import { layer, moving, type Animation } from './animation';
import { through } from './movement';

const frames = 240;
const hairColour = colour.chestnut;

/** The line in the middle of the basin's rim. */
const rim = { x: 150, y: 134 };
const rimRadius = 100.7;

/** Runs from the head to the rim and is gone there; the next one follows before that. */
const ring = (start: number) =>
  moving(
    {
      scale: through([start, 0.6], [start + 120, 1, 'steady']),
      opacity: through([start, 0], [start + 20, 1], [start + 120, 0]),
    },
    line(circle(0, 0, 94), colour.white, 2.4),
  );

/** A head bath: the water rings, the hair sways, and a light goes round the rim. */
export const waiting: Animation = {
  name: 'waiting',
  framesPerSecond: 60,
  frames,
  still: 0,
  layers: [
    layer('ground', { x: 150, y: 150 }, flat(circle(0, 0, 140), colour.sand)),
    layer('basin', { x: 150, y: 151 }, place(0, 0, 0.95, basin([]))),
    // The first one is the last one's end, so that the loop has no seam.
    layer('rings', rim, ...[-60, 0, 60, 120, 180].map(ring)),
    layer(
      'light',
      { ...rim, degrees: through([0, 0], [frames, 720, 'steady']) },
      line(`M0 ${-rimRadius}A${rimRadius} ${rimRadius} 0 0 1 ${rimRadius} 0`, colour.copper, 5),
    ),
    layer(
      'hair',
      { x: 150, y: 152, degrees: through([0, -4], [120, 4], [240, -4]) },
      // The single lock keeps the water from shining through the seams of the others.
      place(0, 0, 0.8, hairAfloat(hairColour, 1), hairAfloat(hairColour, 12)),
    ),
    layer('bather', {}, risingFrom(150, 150, 140, place(150, 152, 0.8, bather(hairColour, colour.sage)))),
  ],
};
