import { useEffect, useState } from 'react';

/** The first wait in milliseconds; each further one is twice as long, up to the longest. */
const WAIT = 4000;
const LONGEST = 32_000;

/** Counts the tries at something that can fail while there is no connection: the next one begins by itself. */
export function useRetries() {
  const [tries, setTries] = useState(1);
  const [failed, setFailed] = useState(0);
  useEffect(() => {
    if (failed < tries) return;
    const timer = setTimeout(() => setTries(failed + 1), Math.min(WAIT * 2 ** (failed - 1), LONGEST));
    return () => clearTimeout(timer);
  }, [tries, failed]);
  return { tries, onFail: () => setFailed(tries) };
}
