import { StyleSheet, Text, View } from 'react-native';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import type { PropsOf } from '../../shared/manifest';
import { ListFrame } from '../list/ListFrame';
import type { ChipList as declaration } from './manifest';

export function ChipList({ backgroundColor = '#f2f2f2', ...props }: PropsOf<typeof declaration>) {
  return (
    <ListFrame {...props}>
      {items => (
        <View style={styles.chips}>
          {items.map(({ id, text, onPress }) => (
            <Tappable
              key={id}
              action={onPress}
              style={[styles.chip, { backgroundColor }]}
              hitSlop={hitSlopFor(36)}
              spinner={{ place: 'instead', color: '#757575' }}
            >
              <Text style={props.styles?.text}>{text}</Text>
            </Tappable>
          ))}
        </View>
      )}
    </ListFrame>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 36,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 18,
  },
});
