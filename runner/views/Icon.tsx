import { Path, Svg } from 'react-native-svg';
import { glyphs, type IconProps } from './glyphs';

/** Says nothing to assistive technology: the text beside it does. */
export const Icon = ({ name, size, color }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={glyphs[name]} fill={color} />
  </Svg>
);
