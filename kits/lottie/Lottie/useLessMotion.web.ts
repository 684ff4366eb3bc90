import { useSyncExternalStore } from 'react';

const lessMotion = () => matchMedia('(prefers-reduced-motion: reduce)');

function subscribe(onChange: () => void): () => void {
  const query = lessMotion();
  query.addEventListener('change', onChange);
  return () => query.removeEventListener('change', onChange);
}

/** Whether the person asked the device for less motion. */
export const useLessMotion = (): boolean => useSyncExternalStore(subscribe, () => lessMotion().matches);
