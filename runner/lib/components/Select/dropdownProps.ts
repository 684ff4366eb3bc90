/*
 * Sets what a dropdown and its field exchange: choices travel as positions in `labels`, in both
 * directions, so equal labels remain distinct.
 */
import type { TextStyle } from 'react-native';

export interface DropdownProps {
  readonly name: string | undefined;
  readonly labels: readonly string[];
  /** The index of the chosen label. */
  readonly chosen: number;
  readonly onChoose: (index: number) => void;
  readonly onFocus: () => void;
  readonly onBlur: () => void;
  readonly invalid: boolean | undefined;
  readonly style: Pick<
    TextStyle,
    'color' | 'fontFamily' | 'fontSize' | 'fontStyle' | 'fontWeight' | 'paddingLeft' | 'paddingRight'
  >;
}
