import { StyleSheet, View } from 'react-native';
import { LongList } from '../../../ui/lists/LongList';
import { ListFrame } from '../list/ListFrame';
import { Card } from './Card';
import type { CardListProps } from './manifest';

/** Cards in columns, each as high as what it holds. */
export function CardList({ cardStyles = {}, columnCount = 1, ...props }: CardListProps) {
  const width = Math.ceil(props._width / columnCount);
  return (
    <ListFrame {...props} textsOf={({ title, subtitle, body }) => [title?.text, subtitle?.text, body?.text]}>
      {items => (
        <View style={styles.columns}>
          {Array.from({ length: columnCount }, (_, column) => (
            <View key={column} style={styles.column}>
              <LongList
                items={items.filter((_item, index) => index % columnCount === column)}
                nearWindow={props._nearWindow}
                expectedHeight={1600}
                itemsPerPart={4}
                partStyle={styles.part}
                renderItem={card => <Card card={card} look={cardStyles} width={width} />}
              />
            </View>
          ))}
        </View>
      )}
    </ListFrame>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 16 },
  column: { flex: 1, marginBottom: -16 },
  part: { gap: 16, paddingBottom: 16 },
});
