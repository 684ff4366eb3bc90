import { getDateStringFromISO } from './dates';

test.each([
  ['0002-01-22', '0002-01-22'],
  ['2028-02-29', '2028-02-29'],
  ['2027-02-29', ''],
])('the day %s lies in "%s", also while its year is being typed', (value, day) =>
  expect(getDateStringFromISO(value)).toBe(day),
);
