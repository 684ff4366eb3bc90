import type { ResolvedListItem } from '../../../runner/definition/kit';
import type { PieChartProps } from './manifest';

export interface Slice extends Pick<ResolvedListItem, 'id'> {
  readonly label: string;
  readonly value: number;
  readonly color: string;
  /** Where it begins and how much it is, as parts of the whole. */
  readonly start: number;
  readonly share: number;
}

/** For what has no colour of its own. */
const GREY = '#d6d6d6';

export function toSlices(
  items: NonNullable<PieChartProps['items']>,
  {
    customColor1,
    customColor2,
    customColor3,
    customColor4,
    customColor5,
    customColor6,
  }: NonNullable<PieChartProps['slices']>,
): readonly Slice[] {
  const colors = [customColor1, customColor2, customColor3, customColor4, customColor5, customColor6];
  const values = items.map(({ sliceValue = 0 }) => sliceValue);
  const whole = values.reduce((sum, value) => sum + value, 0);
  let start = 0;
  return items.map(({ id, label = '' }, index) => {
    const value = values[index]!;
    const share = whole && value / whole;
    const slice = { id, label, value, color: colors[index] ?? GREY, start, share };
    start += share;
    return slice;
  });
}
