import { StyleSheet, Text, View } from 'react-native';
import type { GroupOf } from '../../shared/manifest';
import type { emptyState } from './manifest';

/** What an empty list says: nothing, unless its screen has words for it. */
export function EmptyState({ title, subtitle, textTitleDisplay = 'noText' }: GroupOf<typeof emptyState>) {
  if (textTitleDisplay === 'noText') return null;
  return (
    <View style={styles.place}>
      <Text style={styles.title}>{title}</Text>
      {textTitleDisplay === 'titleAndSubtitle' && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 4, paddingHorizontal: 24, paddingVertical: 40 },
  title: { fontSize: 16, fontWeight: '600', color: '#222222', textAlign: 'center' },
  subtitle: { fontSize: 14, color: '#757575', textAlign: 'center' },
});
