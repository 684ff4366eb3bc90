import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A shift from where the layout puts something, and how far one sees through it. */
export interface Shift {
  readonly x: number;
  readonly y: number;
  readonly opacity: number;
}

export const IN_PLACE: Shift = { x: 0, y: 0, opacity: 1 };
export const UNSEEN: Shift = { ...IN_PLACE, opacity: 0 };

export interface AnimatedLayerProps {
  /** Where the children stand. When it changes they move there from wherever they are. */
  readonly place: Shift;
  /** Where they come from when they are first drawn; absent: they are in place at once. */
  readonly from?: Shift | undefined;
  readonly duration: number;
  /** Called at the end of each movement that no other one cut short. */
  readonly onArrive?: (() => void) | undefined;
  /**
   * For layers that a person works in, one at a time: while inert, neither touches nor the keyboard nor assistive
   * technology reach the children.
   */
  readonly inert?: boolean | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Fast at first, and gently into place. */
export const EASING = [0.3, 1.06, 0.65, 1] as const;
