import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

type Tell = (height: number) => void;

const listeners = new WeakMap<Element, Tell>();
let observer: ResizeObserver | undefined;

/** One observer for all: the browser then tells everything that changed in one go, before it paints. */
const observe = (element: HTMLElement) => {
  observer ??= new ResizeObserver(entries => {
    for (const { target } of entries) listeners.get(target)?.((target as HTMLElement).offsetHeight);
  });
  observer.observe(element);
};

/** Props for a view whose height the content decides; tells it before the first frame and at each change. */
export function useMeasuredHeight(tell: Tell) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element = ref.current as HTMLElement | null;
    if (!element) return undefined;
    tell(element.offsetHeight);
    listeners.set(element, tell);
    observe(element);
    return () => {
      listeners.delete(element);
      observer?.unobserve(element);
    };
  }, [tell]);
  return { ref };
}
