import { glyphs, type IconProps } from './glyphs';

/** The browser draws vectors by itself. */
export const Icon = ({ name, size, color }: IconProps) => (
  <svg width={size} height={size} viewBox="0 0 24 24" fill={color} aria-hidden>
    <path d={glyphs[name]} />
  </svg>
);
