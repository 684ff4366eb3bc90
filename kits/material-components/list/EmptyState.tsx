import { StyleSheet, Text, View } from 'react-native';
import type { GroupOf } from '../../shared/manifest';
import type { emptyState } from './manifest';

/** What an empty list says: nothing, unless its screen has words for it. */
export function EmptyState({ title, subtitle, textTitleDisplay, styles: looks }: GroupOf<typeof emptyState>) {
  if (textTitleDisplay === 'noText' || !(title || subtitle)) return null;
  return (
    <View style={styles.place}>
      <Text style={looks?.title}>{title}</Text>
      <Text style={looks?.subtitle}>{subtitle}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 4, paddingHorizontal: 24, paddingVertical: 40 },
});
