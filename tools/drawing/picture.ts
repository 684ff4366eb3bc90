import type { Art } from './parts/shapes';

export interface Picture {
  /** File name without its ending. */
  name: string;
  /** The size in points at which a phone of 390 points shows it. */
  width: number;
  height: number;
  /** Pixels a point; 3 is sharp on every phone. */
  density?: number;
  /** Without a ground the picture is see-through. */
  art: Art;
}
