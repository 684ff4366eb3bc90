import type { GlyphProps } from './glyphProps';
import glyphs from './glyphs.json';

/** The browser draws vectors by itself, without the library that Android needs. */
export function Glyph({ name, size = 24, color }: GlyphProps) {
  return (
    <svg width={size} height={size} viewBox="0 0 24 24" fill={color} aria-hidden>
      <path d={glyphs[name]} />
    </svg>
  );
}
