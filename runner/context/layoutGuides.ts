import { createContext, useContext } from 'react';
import type { LayoutGuides } from '../definition/kit';

const Guides = createContext<LayoutGuides>({ top: 0, bottom: 0 });

/** Keep the value the same object while nothing in it changes. */
export const LayoutGuidesProvider = Guides.Provider;

/** The room at the window's edges that content keeps clear of the system's bars. */
export const useLayoutGuides = (): LayoutGuides => useContext(Guides);
