import type { ReactNode } from 'react';
import { TapsRest } from '../../ui/tap/TapsRest';
import { useStoreState } from '../context/useStoreState';
import { isResting } from '../data/store/resting';

interface Props {
  readonly screenKey: string;
  readonly children: ReactNode;
}

/** Around an open screen: lets its taps rest while one of them must come to its end. */
export const RestingTaps = ({ screenKey, children }: Props) => (
  <TapsRest.Provider value={useStoreState(state => isResting(state, screenKey))}>
    {children}
  </TapsRest.Provider>
);
