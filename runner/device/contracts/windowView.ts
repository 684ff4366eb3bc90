import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

/** The room that the system's own bars and the notch take from the window, in layout units. */
export interface Insets {
  readonly top: number;
  readonly bottom: number;
}

interface Props {
  /** Told before the app's first screen shows, and whenever they change. */
  readonly onInsets: (insets: Insets) => void;
  readonly style: ViewStyle;
  readonly children: ReactNode;
}

/** Place it once, at the root: it fills the window. */
export type WindowView = (props: Props) => ReactNode;
