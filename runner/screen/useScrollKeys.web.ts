import { useEffect, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

const keys = new Set(['PageUp', 'PageDown', 'Home', 'End', 'ArrowUp', 'ArrowDown', ' ']);

/** Who types or chooses needs the keys, and a space presses a button. A title can hold the focus too, but has no use for them. */
const needsKey = (focused: Element | null, key: string) =>
  focused instanceof HTMLElement &&
  focused.tabIndex >= 0 &&
  (key === ' ' || focused.matches('input, select, textarea, iframe'));

/**
 * The keys that scroll mean the body of the screen on top, unless what has the focus needs them: nothing may have it,
 * since the screen has just opened or the row that had it went out of sight, or a bar.
 */
export function useScrollKeys(view: RefObject<ScrollView | null>, isOnTop: boolean): void {
  useEffect(() => {
    if (!isOnTop) return;
    const takeFocus = ({ key }: KeyboardEvent) => {
      const focused = document.activeElement;
      if (!keys.has(key) || needsKey(focused, key)) return;
      const node = view.current?.getScrollableNode() as HTMLElement | undefined;
      if (!node || (node !== focused && node.contains(focused))) return;
      node.tabIndex = -1;
      node.style.outline = 'none';
      node.focus({ preventScroll: true });
    };
    window.addEventListener('keydown', takeFocus);
    return () => window.removeEventListener('keydown', takeFocus);
  }, [view, isOnTop]);
}
