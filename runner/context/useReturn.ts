import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** After so long, what is on show may have changed. */
const MINUTE = 60_000;

/** Calls when the app comes back to the front after a minute or more. */
export function useReturn(onReturn: () => void): void {
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    let leftAt = Infinity;
    const following = AppState.addEventListener('change', state => {
      if (state === 'active' && Date.now() - leftAt >= MINUTE) tell();
      leftAt = state === 'active' ? Infinity : Math.min(leftAt, Date.now());
    });
    return () => following.remove();
  }, []);
}
