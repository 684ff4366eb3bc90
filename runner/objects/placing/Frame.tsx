import { useCallback, useLayoutEffect, useRef } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import type { FrameProps, MeasuredFrameProps } from './frameProps';

/** The view in which an object stands, or with which it is drawn. */
export const Frame = ({ style, isSolid = false, children }: FrameProps) => (
  // Android would drop a view without a colour, and let the touches through.
  <View style={style} pointerEvents={isSolid ? 'auto' : 'box-none'} collapsable={!isSolid}>
    {children}
  </View>
);

/** A frame whose height the content decides; reports it before it is first shown and at each change. */
export function MeasuredFrame({ pushId, onHeight, style, children }: MeasuredFrameProps) {
  const ref = useRef<View>(null);
  const tell = useCallback(
    (width: number, height: number) => {
      // Inside a group that isn't shown yet, nothing has a size.
      if (width !== 0) onHeight(pushId, height);
    },
    [pushId, onHeight],
  );
  useLayoutEffect(() => {
    ref.current?.measure((_x, _y, width, height) => tell(width, height));
  }, [tell]);
  const onLayout = useCallback(
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => tell(layout.width, layout.height),
    [tell],
  );
  return (
    <View ref={ref} onLayout={onLayout} style={style} pointerEvents="box-none">
      {children}
    </View>
  );
}
