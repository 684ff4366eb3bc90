import { useRef, useState } from 'react';

/** Runs an action, and not again before it has settled: a coupon can't be used by two quick taps. */
export function useSingleRun(action: () => Promise<void>) {
  const running = useRef(false);
  const [isRunning, setRunning] = useState(false);

  const run = async () => {
    if (running.current) return;
    running.current = true;
    setRunning(true);
    try {
      await action();
    } finally {
      running.current = false;
      setRunning(false);
    }
  };
  return { isRunning, run };
}
