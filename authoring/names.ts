/**
 * What the app calls its screens, pictures and animations. The app adds its own names to this interface, so that a wrong
 * one is a compile error.
 */
export interface Names {}

type NameOf<Kind extends string> = Names extends Record<Kind, infer Name extends string> ? Name : string;

export type ScreenName = NameOf<'screen'>;
export type PictureName = NameOf<'picture'>;
export type AnimationName = NameOf<'animation'>;

/** A picture built into the app. */
export interface Picture {
  /** The name by which the runner asks for it. */
  readonly asset: string;
  readonly width: number;
  readonly height: number;
}
