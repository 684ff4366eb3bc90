import { StyleSheet, View } from 'react-native';
import { Figures } from './Figures';
import type { PieChartProps } from './manifest';
import { Pie } from './Pie';
import { toSlices } from './toSlices';

/** How records share a whole: a pie, and beside it what each slice stands for and how much it is. */
export function PieChart({ items = [], slices: look = {}, _fonts: { body } }: PieChartProps) {
  const slices = toSlices(items, look);
  return (
    <View style={styles.chart}>
      <Pie slices={slices} font={body} />
      <Figures slices={slices} font={body} />
    </View>
  );
}

const styles = StyleSheet.create({
  // In a narrow place the figures stand below the pie.
  chart: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 16 },
});
