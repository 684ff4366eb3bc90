import { toTicks } from './toTicks';

test.each([
  [0, [0, 1]],
  [3, [0, 1, 2, 3]],
  [5, [0, 2, 4, 6]],
  [512, [0, 200, 400, 600]],
  [2000, [0, 500, 1000, 1500, 2000]],
])('an axis for up to %s', (highest, ticks) => {
  expect(toTicks(highest)).toEqual(ticks);
});
