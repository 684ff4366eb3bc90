import type { ResolvedTextStyle } from '../../runner/definition/kit';

/** Room between the lines of a longer text. */
export const withLineHeight = (style: ResolvedTextStyle | undefined) => ({
  ...style,
  lineHeight: Math.round((style?.fontSize ?? 14) * 1.6),
});
