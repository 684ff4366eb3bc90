import { createContext } from 'react';

/** Whether taps do nothing now: another one must come to its end first. */
export const TapsRest = createContext(false);
