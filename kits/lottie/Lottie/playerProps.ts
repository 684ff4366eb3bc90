import type { LottieDocument } from './manifest';

export interface PlayerProps {
  readonly document: LottieDocument;
  readonly loop: boolean;
  readonly isPlaying: boolean;
  /** Stands still at its telling frame, for people who asked for less motion. */
  readonly isStill: boolean;
}
