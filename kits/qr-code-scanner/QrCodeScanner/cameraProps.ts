/** Why there is no camera: a person has refused it, or it is missing or taken. */
export type CameraFailure = 'refused' | 'unavailable';

export interface CameraProps {
  /** Called again and again for a code that stays in view. */
  readonly onSight: (text: string) => void;
  readonly onFail: (failure: CameraFailure) => void;
}
