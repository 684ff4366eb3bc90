import type { Art } from '../parts/shapes';
import type { Track } from './movement';

/** Every animation is a square of this many points. */
export const size = 300;

export interface Animation {
  /** File name without its ending. */
  readonly name: string;
  readonly framesPerSecond: number;
  readonly frames: number;
  /** The frame that tells it all; people who asked for less motion see only this one. */
  readonly still: number;
  /** The furthest back first. */
  readonly layers: readonly Layer[];
}

export type Scale = number | readonly [across: number, down: number];

interface Movement {
  readonly x?: Track;
  readonly y?: Track;
  readonly degrees?: Track;
  /** Both ways alike, or across and down. */
  readonly scale?: Track<Scale>;
  readonly opacity?: Track;
  /** How much of its lines is drawn, from 0 to 1. */
  readonly drawn?: Track;
}

/** Parts that move as one around their 0, 0, the furthest back first. */
export interface Moving extends Movement {
  readonly parts: readonly (Moving | Art)[];
}

export interface Layer extends Moving {
  readonly name: string;
  /** An outline; what reaches over it is cut off. */
  readonly inside?: string;
}

export const moving = (movement: Movement, ...parts: Moving['parts']): Moving => ({ ...movement, parts });

export const layer = (
  name: string,
  movement: Movement & Pick<Layer, 'inside'>,
  ...parts: Moving['parts']
): Layer => ({ name, ...movement, parts });
