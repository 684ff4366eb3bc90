import type { RefObject } from 'react';
import { Dimensions, type View } from 'react-native';
import { useRunnerContext } from '../../../context/runnerContext';
import { useScreenPlan } from '../../../objects/placing/screenPlan';

/** Where the field comes to stand, below the screen's title. */
const FROM_TOP = 150;

/** Scrolls the screen so far that a list finds room below the field, also above a phone's keyboard. */
export function useRoomBelow(field: RefObject<View | null>): () => void {
  const { scrollTo } = useRunnerContext();
  const scrollWindow = useScreenPlan()?.scrollWindow;
  return () =>
    field.current?.measureInWindow((_x, y) => {
      const isLow = y > Dimensions.get('window').height / 3;
      if (scrollWindow && isLow) scrollTo(scrollWindow.offset + y - FROM_TOP);
    });
}
