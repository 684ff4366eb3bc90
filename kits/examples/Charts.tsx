import { StyleSheet, View } from 'react-native';
import { BarChart } from '../charts/BarChart/manifest';
import { PieChart } from '../charts/PieChart/manifest';
import { Example } from './Example';
import { records } from './records';
import { usePhoneWidth } from './runnerProps';

const slices = (...values: readonly (readonly [string, number])[]) =>
  records(...values.map(([label, sliceValue]) => ({ label, sliceValue })));
const bars = (...values: readonly (readonly [string, number])[]) =>
  records(...values.map(([xaxis, yaxis]) => ({ xaxis, yaxis })));

const genderColors = { customColor1: '#ff8e8e', customColor2: '#8ec6ff', customColor3: '#ffff8e' };
const colors = {
  customColor1: '#ff8e8e',
  customColor2: '#ff8eff',
  customColor3: '#8e8eff',
  customColor4: '#8effff',
  customColor5: '#8eff8e',
  customColor6: '#ffff8e',
};
const people = { bar_color: '#03d3c5', y_axis_label: '人数' };
export function Charts() {
  // As on a card.
  const width = usePhoneWidth() - 64;
  return (
    <View style={styles.inset}>
      <Example
        of={PieChart}
        title="three choices"
        width={width}
        props={{ slices: genderColors, items: slices(['女性', 1284], ['男性', 403], ['回答しない', 96]) }}
      />
      <Example
        of={PieChart}
        title="more than there are colours; one that nobody took"
        width={width}
        props={{
          slices: colors,
          items: slices(
            ['会社員', 24],
            ['自営業', 6],
            ['公務員', 3],
            ['学生', 0],
            ['主婦・主夫', 9],
            ['パート・アルバイト', 12],
            ['その他', 5],
          ),
        }}
      />
      <Example
        of={PieChart}
        title="all took the same"
        width={width}
        props={{ slices: genderColors, items: slices(['女性', 8], ['男性', 0], ['回答しない', 0]) }}
      />
      <Example
        of={PieChart}
        title="no answer yet"
        width={width}
        props={{ slices: genderColors, items: slices(['女性', 0], ['男性', 0], ['回答しない', 0]) }}
      />
      <Example of={PieChart} title="nothing to choose from" width={width} props={{ items: slices() }} />
      <Example
        of={BarChart}
        title="age bands"
        width={width}
        props={{
          barchartstyles: people,
          barchartdesc: bars(
            ['10代', 42],
            ['20代', 310],
            ['30代', 512],
            ['40代', 298],
            ['50代', 0],
            ['60代以上', 77],
          ),
        }}
      />
      <Example
        of={BarChart}
        title="one, and no answer yet"
        width={width}
        props={{ barchartstyles: people, barchartdesc: bars(['10代', 0]) }}
      />
      <Example
        of={BarChart}
        title="empty"
        width={width}
        props={{ barchartstyles: people, barchartdesc: bars() }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 32, gap: 32 },
});
