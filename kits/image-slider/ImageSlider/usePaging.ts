import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useMouseDrag } from '../../shared/mouseDrag/useMouseDrag';

export interface Size {
  readonly width: number;
  readonly height: number;
}

interface Options {
  readonly count: number;
  /** Of one page. */
  readonly width: number;
  /** A person has taken hold of the pages or moved them to another one. */
  readonly onHandle: () => void;
  /** The pages move by themselves, not under a finger. */
  readonly onTurn: (page: number) => void;
}

/** Which page is on show, while people move the pages and while they move by themselves. */
export function usePaging({ count, width, onHandle, onTurn }: Options) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  /** Where the pages are moving by themselves: what they pass on the way isn't on show. */
  const destination = useRef<number | null>(null);
  const [page, setPage] = useState(0);
  const last = count - 1;
  if (page > last) setPage(last);

  const goTo = (next: number) => {
    const target = next * width;
    destination.current = Math.abs(target - offset.current) < 1 ? null : target;
    setPage(next);
    scroller.current?.scrollTo({ x: target, animated: true });
    onTurn(next);
  };

  const realign = useEffectEvent(() => scroller.current?.scrollTo({ x: page * width, animated: false }));
  useEffect(() => realign(), [width]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x;
    if (destination.current !== null) {
      if (Math.abs(destination.current - offset.current) < 2) destination.current = null;
      return;
    }
    const seen = nearestPage(offset.current);
    if (seen === page) return;
    setPage(seen);
    onHandle();
  };
  const nearestPage = (x: number) => Math.min(last, Math.max(0, Math.round(x / width)));

  const onTouchStart = () => {
    destination.current = null;
    onHandle();
  };
  const onDrop = (x: number) => {
    onHandle();
    goTo(nearestPage(x));
  };
  useMouseDrag(scroller, { onStart: onTouchStart, onEnd: onDrop });

  return { page, goTo, scrollProps: { ref: scroller, onScroll, onTouchStart } };
}
