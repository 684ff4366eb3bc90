import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

interface MouseDragHandlers {
  readonly onStart: () => void;
  /** Gets how far the content was scrolled when the mouse let go. */
  readonly onEnd: (offset: number) => void;
}

export type UseMouseDrag = (
  scroller: RefObject<ScrollView | null>,
  handlers?: Partial<MouseDragHandlers>,
) => void;
