import { StyleSheet, Text, View } from 'react-native';
import type { GroupOf } from '../../shared/manifest';
import type { emptyState } from './manifest';

/** What an empty list says: nothing, unless its screen has words for it. */
export function EmptyState({ textTitleDisplay = 'noText', ...words }: GroupOf<typeof emptyState>) {
  if (textTitleDisplay === 'noText') return null;
  return (
    <View style={styles.place}>
      <Text style={words.styles?.title}>{words.title}</Text>
      {textTitleDisplay === 'titleAndSubtitle' && (
        <Text style={words.styles?.subtitle}>{words.subtitle}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 4, paddingHorizontal: 24, paddingVertical: 40 },
});
