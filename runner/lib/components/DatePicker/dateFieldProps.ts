import type { TextStyle } from 'react-native';

export interface DateFieldProps {
  readonly name: string | undefined;
  /** The date as records store it; nothing while none is given. */
  readonly value: unknown;
  /** The date is a moment; otherwise a calendar day. */
  readonly hasTime: boolean;
  /** Null takes the date away. */
  readonly onPick: (value: string | null) => void;
  readonly onFocus: () => void;
  readonly onBlur: () => void;
  readonly placeholder: string | undefined;
  readonly invalid: boolean | undefined;
  readonly style: TextStyle;
}
