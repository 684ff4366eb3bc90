import { Fragment, useState, useSyncExternalStore, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { NearWindow, ResolvedListItem } from '../../../runner/definition/kit';

interface Props<Item> {
  readonly items: readonly Item[];
  readonly nearWindow: NearWindow | undefined;
  readonly renderItem: (item: Item, index: number) => ReactNode;
  /** What a part is expected to take until it has been drawn once. */
  readonly expectedHeight: number;
  readonly itemsPerPart?: number;
  readonly partStyle?: StyleProp<ViewStyle>;
}

const everywhere = { top: -Infinity, bottom: Infinity };
const all: NearWindow = { read: () => everywhere, subscribe: () => () => {} };

/** Draws a list in parts: those far from the window only keep their room. */
export function LongList<Item extends Pick<ResolvedListItem, 'id'>>({
  items,
  nearWindow = all,
  renderItem,
  expectedHeight,
  itemsPerPart = 10,
  partStyle,
}: Props<Item>) {
  const near = useSyncExternalStore(nearWindow.subscribe, nearWindow.read, nearWindow.read);
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});

  const partHeights = Array.from(
    { length: Math.ceil(items.length / itemsPerPart) },
    (_, part) => heights[part] ?? expectedHeight,
  );
  return partHeights.map((height, part) => {
    const top = partHeights.slice(0, part).reduce((sum, above) => sum + above, 0);
    const isNear = top <= near.bottom && top + height >= near.top;
    const first = part * itemsPerPart;
    return isNear ? (
      <View
        key={first}
        style={partStyle}
        onLayout={({ nativeEvent: { layout } }) =>
          setHeights(known => (known[part] === layout.height ? known : { ...known, [part]: layout.height }))
        }
      >
        {items.slice(first, first + itemsPerPart).map((item, index) => (
          <Fragment key={item.id}>{renderItem(item, first + index)}</Fragment>
        ))}
      </View>
    ) : (
      <View key={first} style={{ height }} />
    );
  });
}
