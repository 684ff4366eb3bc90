import { useEffect, useEffectEvent } from 'react';
import type { UseMouseDrag } from './mouseDrag';

/** A mouse that moves less than this clicks. */
const CLICK = 5;
/** By then the browser has moved on to a whole page. */
const SETTLED = 600;

/** Browsers let fingers drag what scrolls; this does the same for a mouse. */
export const useMouseDrag: UseMouseDrag = (scroller, { onStart, onEnd } = {}) => {
  const start = useEffectEvent(() => onStart?.());
  const end = useEffectEvent((offset: number) => onEnd?.(offset));

  useEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return undefined;
    const listening = new AbortController();
    const listen = <Name extends keyof WindowEventMap>(
      target: EventTarget,
      name: Name,
      listener: (event: WindowEventMap[Name]) => void,
    ) =>
      target.addEventListener(name, listener as (event: Event) => void, {
        capture: true,
        signal: listening.signal,
      });

    let held: { readonly x: number; readonly scrolled: number } | null = null;
    let isDrag = false;
    listen(element, 'pointerdown', event => {
      if (event.pointerType !== 'mouse' || event.button !== 0) return;
      held = { x: event.clientX, scrolled: element.scrollLeft };
      isDrag = false;
      start();
    });
    listen(window, 'pointermove', event => {
      if (!held) return;
      const distance = event.clientX - held.x;
      isDrag ||= Math.abs(distance) >= CLICK;
      if (!isDrag) return;
      element.style.scrollSnapType = 'none';
      element.scrollLeft = held.scrolled - distance;
    });
    listen(window, 'pointerup', () => {
      if (held && isDrag) {
        end(element.scrollLeft);
        setTimeout(() => element.style.removeProperty('scroll-snap-type'), SETTLED);
        // The click that belongs to the drag comes right behind it.
        setTimeout(() => (isDrag = false));
      }
      held = null;
    });
    listen(element, 'selectstart', event => {
      if (held) event.preventDefault();
    });
    listen(element, 'click', event => {
      if (isDrag) event.stopPropagation();
    });
    return () => listening.abort();
  }, [scroller]);
};
