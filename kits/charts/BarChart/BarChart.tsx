import { StyleSheet, Text, View } from 'react-native';
import type { PropsOf } from '../../shared/manifest';
import type { BarChart as declaration } from './manifest';
import { toTicks } from './toTicks';

/** A bar for each record, with its figure above and its name below. */
export function BarChart({
  barchartdesc: records = [],
  barchartstyles: { bar_color: backgroundColor = '#757575', y_axis_label: title } = {},
  _fonts: { body: fontFamily },
}: PropsOf<typeof declaration>) {
  const bars = records.map(({ id, xaxis = '', yaxis = 0 }) => ({ id, name: xaxis, value: yaxis }));
  const ticks = toTicks(Math.max(0, ...bars.map(({ value }) => value))).toReversed();
  const small = [styles.small, { fontFamily }];
  return (
    <View style={styles.chart}>
      <Text style={small}>{title}</Text>
      <View style={styles.plot}>
        <View style={styles.ticks}>
          {ticks.map(tick => (
            <Text key={tick} style={small}>
              {tick.toLocaleString('en')}
            </Text>
          ))}
        </View>
        <View style={styles.bars}>
          <View style={styles.lines}>
            {ticks.map(tick => (
              <View key={tick} style={styles.line} />
            ))}
          </View>
          {bars.map(({ id, name, value }) => (
            <View key={id} role="img" aria-label={`${name}: ${value}`} style={styles.column}>
              <View style={styles.standing}>
                <Text style={[styles.value, { fontFamily }]}>{value.toLocaleString('en')}</Text>
                <View style={[styles.bar, { height: (value / ticks[0]!) * HEIGHT, backgroundColor }]} />
              </View>
              <Text style={[small, styles.name]}>{name}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/** From the ground line to the highest tick. */
const HEIGHT = 160;
const LINE = 16;

const styles = StyleSheet.create({
  chart: { gap: 16 },
  small: { fontSize: 12, lineHeight: LINE, color: '#616161' },
  plot: { flexDirection: 'row', gap: 4 },
  // The first and the last figure stand out by half a line.
  ticks: {
    height: HEIGHT + LINE,
    marginTop: -LINE / 2,
    justifyContent: 'space-between',
    alignItems: 'flex-end',
  },
  bars: { flex: 1, flexDirection: 'row', minHeight: HEIGHT + 8 + LINE },
  lines: { position: 'absolute', left: 0, right: 0, height: HEIGHT + 1, justifyContent: 'space-between' },
  line: { height: 1, backgroundColor: '#e0e0e0' },
  column: { flex: 1, alignItems: 'center', gap: 8 },
  standing: { height: HEIGHT, width: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  value: { fontSize: 12, lineHeight: LINE, fontWeight: '700', color: '#222222' },
  bar: { width: '64%', maxWidth: 40, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  name: { textAlign: 'center' },
});
