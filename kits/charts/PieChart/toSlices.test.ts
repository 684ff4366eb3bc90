import { records } from '../../examples/records';
import { toSlices } from './toSlices';

const slicesOf = (...values: readonly number[]) =>
  toSlices(records(...values.map(sliceValue => ({ label: '', sliceValue }))), {
    customColor1: 'red',
    customColor2: 'blue',
  }).map(({ start, share, color }) => [start, share, color]);

test('slices follow one another, and those without a colour of their own are grey', () => {
  expect(slicesOf(2, 0, 6)).toEqual([
    [0, 0.25, 'red'],
    [0.25, 0, 'blue'],
    [0.25, 0.75, '#d6d6d6'],
  ]);
});

test('while nobody has chosen, there is no share', () => {
  expect(slicesOf(0, 0)).toEqual([
    [0, 0, 'red'],
    [0, 0, 'blue'],
  ]);
});
