/*
 * Checks the texts that formatValue makes of numbers, phone numbers and dates, and that it leaves
 * alone what it can't shape. Relative dates are compared with what Intl.RelativeTimeFormat itself
 * says, so those expectations hold in whichever locale the tests run.
 */
import { DAY, startOfDay, toStoredDateText, toStoredDayText } from '../pure/dates';
import { formatValue } from './formats';

test('thousands are grouped; what is no number stays as it is', () => {
  const cases = [
    [0, '0'],
    [-999, '-999'],
    [-1200, '-1,200'],
    ['1234567', '1,234,567'],
    [12345.67891, '12,345.679'],
    ['sold out', 'sold out'],
    [null, null],
  ];
  expect(cases.map(([value]) => formatValue(value, { type: 'commas' }))).toEqual(
    cases.map(([, text]) => text),
  );
});

test('a phone number loses its first 0 and no other', () => {
  const withoutZero = (number: string) => formatValue(number, { type: 'withoutLeadingZero' });
  expect(['03-0000-0001', ' ０９０ 1234', '(03)0000', '120-000'].map(withoutZero)).toEqual([
    '3-0000-0001',
    ' ９０ 1234',
    '(3)0000',
    '120-000',
  ]);
});

test('days are counted by the calendar, however late it is today', () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 5, 23, 30) });
  // Gives the first moment of a day. Seen from 23:30, midnight 14 days on is only 13 days and half
  // an hour away, so dividing the bare gap would round to 13.
  const inDays = (days: number) => startOfDay(Date.now() + days * DAY);
  const texts = new Intl.RelativeTimeFormat(undefined, { numeric: 'auto' });
  expect([
    formatValue(toStoredDateText(inDays(14)), { type: 'relativeDate' }),
    formatValue(toStoredDayText(inDays(1)), { type: 'dateOnlyRelative' }),
    formatValue(toStoredDayText(inDays(0)), { type: 'relativeDate' }),
    formatValue(toStoredDateText(Date.now() - 2 * 3_600_000), { type: 'relativeDate' }),
  ]).toEqual([
    texts.format(14, 'day'),
    texts.format(1, 'day'),
    texts.format(0, 'day'),
    texts.format(-2, 'hour'),
  ]);
  jest.useRealTimers();
});

test('a date tells its day, and its time only where it has one', () => {
  const moment = new Date(2027, 0, 31, 15, 45).getTime();
  const tell = (value: unknown, type: 'absoluteDatetime' | 'dateOnlyAbsolute') =>
    String(formatValue(value, { type }));
  const day = tell('2027-01-31', 'dateOnlyAbsolute');
  expect(day).toMatch(/2027/);
  expect(tell('2027-01-31', 'absoluteDatetime')).toBe(day);
  expect(tell(toStoredDateText(moment), 'dateOnlyAbsolute')).toBe(day);
  // The minutes 45 occur nowhere in the date, so finding them proves that the time is shown.
  expect(tell(toStoredDateText(moment), 'absoluteDatetime')).toMatch(/2027.*45/);
});
