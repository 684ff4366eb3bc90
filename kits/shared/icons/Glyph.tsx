import Svg, { Path } from 'react-native-svg';
import type { GlyphProps } from './glyphProps';
import glyphs from './glyphs.json';

/** A Material icon. It says nothing to a screen reader: what it stands in has a name. */
export function Glyph({ name, size = 24, color }: GlyphProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d={glyphs[name]} fill={color} />
    </Svg>
  );
}
