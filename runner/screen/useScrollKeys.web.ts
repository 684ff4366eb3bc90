import { useEffect, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

const keys = new Set(['PageUp', 'PageDown', 'Home', 'End', 'ArrowUp', 'ArrowDown', ' ']);

/** A title can hold the focus too, but has no use for keys. */
const isInUse = (focused: Element | null) => focused instanceof HTMLElement && focused.tabIndex >= 0;

/**
 * While nothing has the focus, the keys that scroll mean the screen on top: it has just opened, or the row that
 * had the focus went out of sight.
 */
export function useScrollKeys(view: RefObject<ScrollView | null>, isOnTop: boolean): void {
  useEffect(() => {
    if (!isOnTop) return;
    const takeFocus = ({ key }: KeyboardEvent) => {
      if (!keys.has(key) || isInUse(document.activeElement)) return;
      const node = view.current?.getScrollableNode() as HTMLElement | undefined;
      if (!node) return;
      node.tabIndex = -1;
      node.style.outline = 'none';
      node.focus({ preventScroll: true });
    };
    window.addEventListener('keydown', takeFocus);
    return () => window.removeEventListener('keydown', takeFocus);
  }, [view, isOnTop]);
}
