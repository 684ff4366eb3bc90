export type IconName = keyof typeof import('./glyphs.json');

export interface IconProps {
  readonly name: IconName;
  readonly size?: number;
  readonly color: string;
}
