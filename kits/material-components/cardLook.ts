import type { ViewStyle } from 'react-native';

interface Look {
  readonly background?: boolean | undefined;
  readonly backgroundColor?: string | undefined;
  readonly border?: boolean | undefined;
  readonly borderColor?: string | undefined;
  readonly borderSize?: number | undefined;
  readonly rounding?: number | undefined;
  readonly shadow?: boolean | undefined;
}

/** The background, border, corners and shadow of what lies on a screen like a card. */
export const cardLook = (look: Look): ViewStyle => ({
  ...(look.background !== false && { backgroundColor: look.backgroundColor ?? '#ffffff' }),
  ...(look.border && { borderWidth: look.borderSize ?? 1, borderColor: look.borderColor ?? '#E0E0E0' }),
  borderRadius: look.rounding ?? 4,
  ...(look.shadow && { boxShadow: '0px 2px 10px rgba(0, 0, 0, 0.12)' }),
});
