import { createContext, useContext } from 'react';
import type { ScreenDesign } from '../../layout/screenDesign';
import type { ScreenBoxes } from './ScreenBoxes';
import type { ScrollWindow } from './ScrollWindow';

/** What the objects of a laid out screen follow. */
interface ScreenPlan {
  readonly design: ScreenDesign;
  readonly boxes: ScreenBoxes;
  readonly scrollWindow: ScrollWindow;
}

const Plan = createContext<ScreenPlan | null>(null);

export const ScreenPlanProvider = Plan.Provider;

/** Null on a screen whose objects stand in the flow. */
export const useScreenPlan = (): ScreenPlan | null => useContext(Plan);
