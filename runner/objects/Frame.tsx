import { useCallback, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View, type LayoutChangeEvent, type ViewStyle } from 'react-native';

interface Props {
  readonly style: ViewStyle;
  /** Touches beside the children go to what lies beneath. */
  readonly isOpen: boolean;
  readonly children?: ReactNode;
}

/** The view in which an object stands. */
export const Frame = ({ style, isOpen, children }: Props) => (
  <View style={style} pointerEvents={isOpen ? 'box-none' : 'auto'}>
    {children}
  </View>
);

interface MeasuredProps extends Omit<Props, 'isOpen'> {
  readonly pushId: string;
  readonly tell: (pushId: string, height: number) => void;
}

/** A frame whose height the content decides; tells it before it is first shown and at each change. */
export function MeasuredFrame({ pushId, tell, style, children }: MeasuredProps) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    ref.current?.measure((_x, _y, _width, height) => tell(pushId, height));
  }, [pushId, tell]);
  const onLayout = useCallback(
    (event: LayoutChangeEvent) => tell(pushId, event.nativeEvent.layout.height),
    [pushId, tell],
  );
  return (
    <View ref={ref} onLayout={onLayout} style={style}>
      {children}
    </View>
  );
}
