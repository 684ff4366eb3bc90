import Svg, { Path } from 'react-native-svg';
import glyphs from './glyphs.json';
import type { IconProps } from './iconProps';

/** A Material icon. It says nothing to a screen reader: what it stands in has a name. */
export const Icon = ({ name, size = 24, color }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={glyphs[name]} fill={color} />
  </Svg>
);
