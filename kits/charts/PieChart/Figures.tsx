import { StyleSheet, Text, View } from 'react-native';
import type { Slice } from './toSlices';

interface Props {
  readonly slices: readonly Slice[];
  readonly font: string;
}

/** What each slice stands for, and how much it is. */
export const Figures = ({ slices, font: fontFamily }: Props) => (
  <View style={styles.figures}>
    {slices.map(({ id, label, value, color }) => (
      <View key={id} style={styles.row}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <Text style={[styles.label, { fontFamily }]}>{label}</Text>
        <Text style={[styles.value, { fontFamily }]}>{value.toLocaleString('en')}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  figures: { flexGrow: 1, flexBasis: 160, gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  swatch: { width: 12, height: 12, borderRadius: 3, borderWidth: 1, borderColor: '#757575' },
  label: { flex: 1, fontSize: 14, color: '#222222' },
  value: { fontSize: 14, fontWeight: '700', color: '#222222' },
});
