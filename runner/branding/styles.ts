import type { ViewStyle } from 'react-native';
import type { ResolvedTextStyle } from '../definition/kit';
import type { BoxStyle, Shadow, TextStyle } from '../definition/style';
import { normalizeFontFamily, translateFontWeight } from './fonts';

/*
 * From attributes, whose tokens are resolved, to styles. An attribute that isn't given gives no key.
 */

const FONT_SIZE = 14;

export function textStyles(attributes: TextStyle) {
  return { fontSize: FONT_SIZE, fontFamily: normalizeFontFamily('@body'), ...givenTextStyles(attributes) };
}

export function givenTextStyles(attributes: TextStyle): ResolvedTextStyle {
  const { fontSize, color, fontFamily, fontWeight, fontStyle, textAlignment } = attributes;
  return {
    ...(fontSize !== undefined && { fontSize }),
    ...(color !== undefined && { color }),
    ...(fontFamily !== undefined && { fontFamily: normalizeFontFamily(fontFamily) }),
    ...(fontWeight !== undefined && { fontWeight: translateFontWeight(fontWeight) }),
    ...(fontStyle !== undefined && { fontStyle }),
    ...(textAlignment !== undefined && { textAlign: textAlignment }),
  };
}

const corners = [
  'borderTopLeftRadius',
  'borderTopRightRadius',
  'borderBottomLeftRadius',
  'borderBottomRightRadius',
] as const;

export function borderStyles(attributes: BoxStyle) {
  const { borderStyle, borderWidth = 0, borderColor = 'transparent', borderRadius = 0 } = attributes;
  const own = corners.flatMap(corner => {
    const radius = attributes[corner];
    return radius == null ? [] : [[corner, radius] as const];
  });
  return {
    borderColor,
    borderRadius,
    borderWidth: borderStyle === 'none' ? 0 : borderWidth,
    ...(Object.fromEntries(own) as Pick<ViewStyle, (typeof corners)[number]>),
  };
}

export function backgroundStyles(attributes: BoxStyle): { readonly backgroundColor: string } {
  const { backgroundStyle, backgroundColor = 'transparent' } = attributes;
  return { backgroundColor: backgroundStyle === 'none' ? 'transparent' : backgroundColor };
}

const softShadow: Shadow = { enabled: true, x: 0, y: 2, size: 10, color: 'rgba(0, 0, 0, 0.12)' };

export function shadowStyles({ shadow }: Pick<BoxStyle, 'shadow'>): { readonly boxShadow?: string } {
  const asked = shadow === true ? softShadow : shadow;
  if (!asked || !asked.enabled) return {};
  const { x, y, size, color } = { ...softShadow, ...asked };
  return { boxShadow: `${x}px ${y}px ${size}px ${color}` };
}
