/*
 * Makes four portraits for the demo, each a person before a sun on a tinted ground, and hands them
 * as one list to the drawing script.
 */
import type { Picture } from '../picture';
import { backdrop } from '../parts/backdrop';
import { colour, type Colour } from '../parts/palette';
import { person } from '../parts/people';
import { group, place } from '../parts/shapes';

/**
 * The bust reaches 190 below the face, so at scale 1.7 it ends at 186 + 323 = 509, past the height
 * of 400, and its cut lower edge stays out of sight.
 */
const portrait = (name: string, tint: Colour, looks: Parameters<typeof person>[0]): Picture => ({
  name: `staff-${name}`,
  width: 320,
  height: 400,
  density: 2.5,
  art: group(backdrop(320, 400, tint, { x: 160, y: 178, r: 128 }), place(160, 186, 1.7, person(looks))),
});

export const staff: readonly Picture[] = [
  portrait('1', colour.sand, {
    hair: 'bun',
    hairColour: colour.walnut,
    clothes: colour.ink,
    apron: colour.copper,
  }),
  portrait('2', colour.mist, {
    hair: 'short',
    hairColour: colour.ink,
    clothes: colour.white,
    apron: colour.ink,
    skin: colour.tan,
  }),
  portrait('3', colour.sage, {
    hair: 'bob',
    hairColour: colour.copper,
    clothes: colour.white,
    glasses: true,
  }),
  portrait('4', colour.blush, { hair: 'long', hairColour: colour.chestnut, clothes: colour.moss }),
];
