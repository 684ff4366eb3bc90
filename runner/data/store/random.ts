import { reducerOf } from './reducerOf';
import type { RandomState, StoreState } from './state';

const RESET_RANDOM_NUMBERS = 'RESET_RANDOM_NUMBERS';

/** The screen, or every screen when none is named, shows new random numbers from now on. */
export const resetRandomNumbers = (screenId?: string) => ({
  type: RESET_RANDOM_NUMBERS,
  screenId,
  seed: Math.random(),
});

export const random = reducerOf<RandomState>(
  { seed: Math.random(), screens: {} },
  {
    [RESET_RANDOM_NUMBERS]: (state, { screenId, seed }: ReturnType<typeof resetRandomNumbers>) =>
      screenId === undefined
        ? { seed, screens: {} }
        : { ...state, screens: { ...state.screens, [screenId]: seed } },
  },
);

export const getRandomSeed = ({ random: { seed, screens } }: StoreState, screenId: string) =>
  screens[screenId] ?? seed;
