import { Fragment, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { NearWindow, ResolvedListItem } from '../../runner/definition/kit';
import { findNear, useStretch } from './nearWindow';

interface Props<Item> {
  readonly items: readonly Item[];
  readonly nearWindow: NearWindow | undefined;
  readonly renderItem: (item: Item, index: number) => ReactNode;
  /** What a part is expected to take until one has been drawn. */
  readonly expectedHeight: number;
  readonly itemsPerPart?: number;
  readonly partStyle?: StyleProp<ViewStyle>;
}

/** Draws a list in parts: those far from the window only keep their room. */
export function LongList<Item extends Pick<ResolvedListItem, 'id'>>({
  items,
  nearWindow,
  renderItem,
  expectedHeight,
  itemsPerPart = 10,
  partStyle,
}: Props<Item>) {
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});
  const parts = Array.from({ length: Math.ceil(items.length / itemsPerPart) }, (_, part) => part);
  const near = findNear(
    useStretch(nearWindow),
    parts.map(part => heights[part] ?? heights[0] ?? expectedHeight),
  );
  return (
    <>
      <View style={{ height: near.before }} />
      {parts.slice(near.first, near.end).map(part => (
        <View
          key={part}
          style={partStyle}
          onLayout={({ nativeEvent: { layout } }) =>
            setHeights(known => (known[part] === layout.height ? known : { ...known, [part]: layout.height }))
          }
        >
          {items.slice(part * itemsPerPart, (part + 1) * itemsPerPart).map((item, index) => (
            <Fragment key={item.id}>{renderItem(item, part * itemsPerPart + index)}</Fragment>
          ))}
        </View>
      ))}
      <View style={{ height: near.after }} />
    </>
  );
}
