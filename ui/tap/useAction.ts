import { useEffect, useRef, useState } from 'react';
import type { KitAction } from '../../runner/definition/kit';

/** Runs an action, and not again before it has settled: a coupon can't be used by two quick taps. */
export function useAction(action: KitAction) {
  const running = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const run = async () => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await action();
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return { isBusy, run };
}

const NOTICEABLE = 150;

/** True once something has gone on for so long that a person wonders: a spinner for less only flickers. */
export function useLasting(isGoingOn: boolean): boolean {
  const [isLasting, setLasting] = useState(false);
  useEffect(() => {
    if (!isGoingOn) return undefined;
    const timer = setTimeout(() => setLasting(true), NOTICEABLE);
    return () => {
      clearTimeout(timer);
      setLasting(false);
    };
  }, [isGoingOn]);
  return isLasting;
}
