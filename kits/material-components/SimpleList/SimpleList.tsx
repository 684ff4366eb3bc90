import { StyleSheet, View } from 'react-native';
import { cardLook } from '../cardLook';
import { LongList } from '../../../ui/lists/LongList';
import { ListFrame } from '../list/ListFrame';
import type { SimpleListProps } from './manifest';
import { Row } from './Row';

export function SimpleList({ background, dividerType = 'inset', dividerColor, ...props }: SimpleListProps) {
  return (
    <ListFrame {...props} textsOf={({ firstLine, secondLine }) => [firstLine?.text, secondLine?.text]}>
      {items => (
        <View style={background?.enabled && [styles.card, cardLook(background)]}>
          <LongList
            items={items}
            nearWindow={props._nearWindow}
            expectedHeight={640}
            renderItem={(item, index) => (
              <Row
                item={item}
                divider={index < items.length - 1 ? dividerType : 'none'}
                dividerColor={dividerColor}
              />
            )}
          />
        </View>
      )}
    </ListFrame>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
});
