import { useEffect, useEffectEvent } from 'react';

interface Options {
  /** Between two turns; 0 for none. */
  readonly seconds: number;
  /** Another number restarts the wait. */
  readonly wait: number;
  readonly onTurn: () => void;
}

export function useAutoplay({ seconds, wait, onTurn }: Options): void {
  const turn = useEffectEvent(onTurn);
  useEffect(() => {
    if (!seconds) return undefined;
    const timer = setInterval(() => turn(), seconds * 1000);
    return () => clearInterval(timer);
  }, [seconds, wait]);
}
