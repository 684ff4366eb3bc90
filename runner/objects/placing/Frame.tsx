import { useCallback, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View, type LayoutChangeEvent, type ViewStyle } from 'react-native';

interface Props {
  readonly style: ViewStyle;
  readonly children?: ReactNode;
}

/** The view in which an object stands. Touches beside what it holds go to what lies beneath. */
export const Frame = ({ style, children }: Props) => (
  <View style={style} pointerEvents="box-none">
    {children}
  </View>
);

interface MeasuredProps extends Props {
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
    <View ref={ref} onLayout={onLayout} style={style} pointerEvents="box-none">
      {children}
    </View>
  );
}
