import { useEffect, useState } from 'react';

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
