import type { Answer } from './answer';

interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}

export type PositionFailure =
  /** The person, the device's settings or its owner said no. */
  | { readonly kind: 'refused'; readonly answer: 'denied' | 'disabled' | 'restricted' }
  /** The system no longer asks, or there is nothing to ask. */
  | { readonly kind: 'unanswered' }
  /** Allowed, but no position could be had. */
  | { readonly kind: 'failed'; readonly code: number; readonly message: string };

export interface Position {
  /** Asks for permission where needed and reads the position once, for at most 15 seconds. */
  read(): Promise<Answer<Coordinates, PositionFailure>>;
}
