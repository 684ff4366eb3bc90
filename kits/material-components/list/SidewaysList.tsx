import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ResolvedListItem } from '../../../runner/definition/kit';

interface Props<Item> {
  readonly items: readonly Item[];
  readonly spacing: number;
  readonly renderItem: (item: Item) => ReactElement;
}

/** A row that scrolls sideways, from edge to edge of its screen. */
export function SidewaysList<Item extends Pick<ResolvedListItem, 'id'>>({
  items,
  spacing,
  renderItem,
}: Props<Item>) {
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={items}
      keyExtractor={item => String(item.id)}
      renderItem={({ item }) => renderItem(item)}
      ItemSeparatorComponent={() => <View style={{ width: spacing }} />}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const ROOM_FOR_SHADOWS = 12;

const styles = StyleSheet.create({
  list: { marginVertical: -ROOM_FOR_SHADOWS },
  content: { paddingHorizontal: 16, paddingVertical: ROOM_FOR_SHADOWS },
});
