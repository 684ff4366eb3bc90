import { onceForEach } from '../data/pure/onceForEach';
import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';

/** Whoever keeps so much room leaves none in the window of a phone. */
const FILLS_WINDOW = 600;

const listsWithRoom = (objects: readonly LayoutObject[] = []): readonly LayoutObject[] =>
  objects.flatMap(object =>
    object.type === 'list' && object.responsivity.verticalScaling === 'FIXED'
      ? [object]
      : listsWithRoom(object.children),
  );

/**
 * The list that shows for its whole page that it waits. The room kept for its rows would push a sign below it out of
 * sight. Most pages have none.
 */
export const getWaitingList = onceForEach(({ layout }: ScreenComponent) =>
  listsWithRoom(layout.body).find(({ layout: { height } }) => Number(height) > FILLS_WINDOW),
);
