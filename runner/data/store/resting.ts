import { inTime } from '../pure/schedule';
import type { FunctionAction } from './dispatch';
import { reducerOf } from './reducerOf';
import type { StoreState } from './state';

const REST_SCREEN = 'REST_SCREEN';
const WAKE_SCREEN = 'WAKE_SCREEN';

/** In milliseconds: after so long people may leave, whatever is still under way. */
const LONGEST = 5_000;

/**
 * While the work goes on, nothing else on the screen answers to taps, nor does the way back. Answers whether it ended
 * before that took too long.
 */
export const restDuring =
  (work: Promise<unknown>, screenKey: string): FunctionAction<Promise<boolean>> =>
  async dispatch => {
    dispatch({ type: REST_SCREEN, screenKey });
    const hasEnded = await inTime(work, LONGEST).then(
      () => true,
      () => false,
    );
    dispatch({ type: WAKE_SCREEN, screenKey });
    return hasEnded;
  };

type Resting = StoreState['resting'];
type Named = { readonly screenKey: string };

export const resting = reducerOf<Resting>([], {
  [REST_SCREEN]: (screens, { screenKey }: Named) => [...screens, screenKey],
  [WAKE_SCREEN]: (screens, { screenKey }: Named) =>
    screens.filter((_, index) => index !== screens.indexOf(screenKey)),
});

export const isResting = ({ resting: screens }: StoreState, screenKey: string): boolean =>
  screens.includes(screenKey);
