import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export interface FrameProps {
  readonly style: ViewStyle;
  /** It has a ground, which takes the touches. Otherwise those beside what it holds go to what lies beneath. */
  readonly isSolid?: boolean;
  readonly children?: ReactNode;
}

export interface MeasuredFrameProps extends Omit<FrameProps, 'isSolid'> {
  readonly pushId: string;
  readonly onHeight: (pushId: string, height: number) => void;
}
