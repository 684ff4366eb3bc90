import { useCallback } from 'react';
import type { View } from 'react-native';
import { useRunnerContext } from '../../../context/runnerContext';
import { useScreenPlan } from '../../../objects/placing/screenPlan';

/** Scrolls a row of a form into the middle of the screen: there, no bar lies over it. */
export function useRevealing(): (row: View) => void {
  const { scrollTo } = useRunnerContext();
  const scrollWindow = useScreenPlan()?.scrollWindow;
  return useCallback(
    row =>
      row.measureInWindow((_x, y, _width, height) => {
        if (scrollWindow) scrollTo(scrollWindow.offset + y - (scrollWindow.height - height) / 2);
      }),
    [scrollTo, scrollWindow],
  );
}
