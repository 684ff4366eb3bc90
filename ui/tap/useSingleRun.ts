import { useContext, useRef, useState } from 'react';
import { TapsRest } from './TapsRest';

/** What a tap does; it has ended once this settles. */
export type Tap = () => Promise<unknown>;

/**
 * Runs an action, and not again before it has settled: a coupon can't be used by two quick taps. Rests while another
 * tap must come to its end.
 */
export function useSingleRun(action: Tap) {
  const running = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const isResting = useContext(TapsRest) && !isRunning;

  const run = async () => {
    if (running.current || isResting) return;
    running.current = true;
    setRunning(true);
    try {
      await action();
    } finally {
      running.current = false;
      setRunning(false);
    }
  };
  return { isRunning, isResting, run };
}
