import {
  all,
  barChart,
  type Content,
  icon,
  label,
  layers,
  navigate,
  pieChart,
  row,
  screen,
  section,
  type Text,
  when,
} from '../../../authoring';
import { me, Users, クーポン, 年代, 性別, 職業 } from '../../schema';
import { titleBar } from '../shared/bars';

const card = {
  backgroundColor: '@primary',
  borderRadius: 8,
  borderWidth: 1,
  borderColor: '#e0e0e0',
} as const;

const number = (text: Text) => label(text, { fontSize: 36, fontWeight: '700', textAlignment: 'center' });

const figure = (numbers: Content, caption: string) =>
  section(
    [
      // Large numbers pass below the icon in the corner.
      layers(numbers, { above: 40 }),
      label(caption, { side: 0, color: '#666666', fontSize: 16, fontWeight: '300', textAlignment: 'center' }),
    ],
    { ...card, gap: 4 },
  );

const chart = (caption: string, content: Content) =>
  section([label(caption, { headingLevel: 2, fontSize: 16 }), content], { ...card, gap: 16 });

const uses = all(クーポン).sum(coupon => coupon.利用回数);

export default screen(' 分析画面', { access: me.管理者, background: '@primary' }, () => [
  titleBar('分析画面'),
  row([
    figure(number(all(Users).count.withCommas), 'ユーザー数'),
    layers([
      // Before the first use there is nothing to add up.
      figure([number(uses.withCommas), when(uses.isEmpty, number('0'))], 'クーポン利用回数'),
      icon({
        iconName: 'bar-chart',
        iconSize: 40,
        iconColor: '#666666',
        accessibleName: 'クーポンごとの利用回数',
        onPress: navigate('クーポン利用回数'),
        align: 'right',
        above: 0,
      }),
    ]),
  ]),
  chart(
    '男女比',
    pieChart(all(性別), gender => ({ label: gender.性別, sliceValue: gender.Users.count }), {
      slices: {
        customColor1: '#ff8e8e',
        customColor2: '#8ec6ff',
        customColor3: '#ffff8e',
        customColor4: '#DEDEDE',
        customColor5: '#ECECEC',
        customColor6: '#F3F3F3',
      },
    }),
  ),
  chart(
    '年齢層',
    barChart(
      all(年代).sortedBy(age => age.created_at),
      age => ({ xaxis: age.年代, yaxis: age.Users.count }),
      { barchartstyles: { bar_color: '#03d3c5', y_axis_label: '人数' } },
    ),
  ),
  chart(
    '職業',
    pieChart(all(職業), job => ({ label: job.職業, sliceValue: job.Users.count }), {
      slices: {
        customColor1: '#ff8e8e',
        customColor2: '#ff8eff',
        customColor3: '#8e8eff',
        customColor4: '#8effff',
        customColor5: '#8eff8e',
        customColor6: '#ffff8e',
      },
    }),
  ),
]);
