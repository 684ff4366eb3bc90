import glyphs from './glyphs.json';
import type { IconProps } from './iconProps';

/** The browser draws vectors by itself, without the library that Android needs. */
export const Icon = ({ name, size = 24, color }: IconProps) => (
  <svg width={size} height={size} viewBox="0 0 24 24" fill={color} aria-hidden>
    <path d={glyphs[name]} />
  </svg>
);
