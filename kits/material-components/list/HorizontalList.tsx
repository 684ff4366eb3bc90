import { Fragment, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ResolvedListItem } from '../../../runner/definition/kit';
import { findNear } from '../../../ui/lists/nearWindow';
import { useMouseDrag } from '../../shared/mouseDrag/useMouseDrag';

interface Props<Item> {
  readonly items: readonly Item[];
  readonly itemWidth: number;
  readonly spacing: number;
  readonly renderItem: (item: Item) => ReactNode;
}

/** So much beside the window is drawn as well. */
const AHEAD = 1200;

/** A row that scrolls sideways, from edge to edge of its screen. What is far beside the window only keeps its room. */
export function HorizontalList<Item extends Pick<ResolvedListItem, 'id'>>(props: Props<Item>) {
  const { items, itemWidth, spacing, renderItem } = props;
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller);
  const step = itemWidth + spacing;
  /** How many items have gone out of sight. */
  const [passed, setPassed] = useState(0);
  const { first, end, before, after } = findNear(
    { top: passed * step - AHEAD, bottom: passed * step + 2 * AHEAD },
    items.map(() => step),
  );
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => setPassed(Math.max(0, Math.floor(nativeEvent.contentOffset.x / step)))}
      style={styles.list}
      contentContainerStyle={[
        styles.content,
        { gap: spacing, paddingLeft: SIDE + before, paddingRight: SIDE + after },
      ]}
    >
      {items.slice(first, end).map(item => (
        <Fragment key={item.id}>{renderItem(item)}</Fragment>
      ))}
    </ScrollView>
  );
}

const SIDE = 16;
const ROOM_FOR_SHADOWS = 12;

const styles = StyleSheet.create({
  list: { marginVertical: -ROOM_FOR_SHADOWS },
  content: { paddingVertical: ROOM_FOR_SHADOWS },
});
