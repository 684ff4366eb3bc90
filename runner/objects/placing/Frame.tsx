import { useCallback, useLayoutEffect, useRef } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import type { FrameProps, MeasuredFrameProps } from './frameProps';

/** The view in which an object stands. Touches beside what it holds go to what lies beneath. */
export const Frame = ({ style, children }: FrameProps) => (
  <View style={style} pointerEvents="box-none">
    {children}
  </View>
);

/** A frame whose height the content decides; tells it before it is first shown and at each change. */
export function MeasuredFrame({ pushId, tell, style, children }: MeasuredFrameProps) {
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
