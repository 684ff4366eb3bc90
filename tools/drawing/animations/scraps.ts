/*
 * Makes small shapes in a given colour, centred on 0, 0 so that they turn and grow in place.
 */
import type { Colour } from '../parts/palette';
import { box, circle, flat, type Art } from '../parts/shapes';

/** Paper scraps, small enough to fly. */
export const dot = (fill: Colour): Art => flat(circle(0, 0, 5), fill);
export const strip = (fill: Colour): Art => flat(box(-3, -9, 6, 18, 3), fill);
export const leaf = (fill: Colour): Art => flat('M0 -11C8 -5 8 5 0 11C-8 5 -8 -5 0 -11Z', fill);
/**
 * Four tips 13 from the centre, with sides that curve inwards.
 */
export const spark = (fill: Colour): Art =>
  flat('M0 -13C1.5 -4 4 -1.5 13 0C4 1.5 1.5 4 0 13C-1.5 4 -4 1.5 -13 0C-4 -1.5 -1.5 -4 0 -13Z', fill);
