import { useCallback, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/** Props for a view whose height the content decides; tells it before the first frame and at each change. */
export function useMeasuredHeight(tell: (height: number) => void) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    ref.current?.measure((_x, _y, _width, height) => tell(height));
  }, [tell]);
  const onLayout = useCallback((event: LayoutChangeEvent) => tell(event.nativeEvent.layout.height), [tell]);
  return { ref, onLayout };
}
