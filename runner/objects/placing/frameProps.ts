import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export interface FrameProps {
  readonly style: ViewStyle;
  readonly children?: ReactNode;
}

export interface MeasuredFrameProps extends FrameProps {
  readonly pushId: string;
  readonly onHeight: (pushId: string, height: number) => void;
}
