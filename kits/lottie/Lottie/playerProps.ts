export interface PlayerProps {
  /** In the Lottie format. */
  readonly document: object;
  readonly loop: boolean;
  readonly isPlaying: boolean;
}
