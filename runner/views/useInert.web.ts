import { useLayoutEffect, useRef, type RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Closes a layer to the keyboard and assistive technology, and gives it the focus once it opens again: where a person
 * left it, or at its title.
 */
export function useInert(view: RefObject<View | null>, inert: boolean | undefined): void {
  const left = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    const remember = ({ target }: FocusEvent) => {
      // Back in a field, a phone would open its keyboard.
      if (target instanceof HTMLElement && !target.matches('input, textarea')) left.current = target;
    };
    layer.addEventListener('focusin', remember);
    return () => layer.removeEventListener('focusin', remember);
  }, [view]);

  useLayoutEffect(() => {
    if (inert === undefined) return undefined;
    const layer = view.current as unknown as HTMLElement;
    layer.toggleAttribute('inert', inert);
    if (inert) return undefined;
    // The title is there once everything is drawn.
    const timer = setTimeout(() => {
      if (layer.contains(document.activeElement)) return;
      if (left.current?.isConnected) left.current.focus({ preventScroll: true });
      else focusOn(layer.querySelector<HTMLElement>('h1') ?? layer);
    }, 0);
    return () => clearTimeout(timer);
  }, [inert, view]);
}

function focusOn(element: HTMLElement) {
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}
