import sql, { type Sql } from 'sql-template-tag';
import {
  getDateStringFromISO,
  getDayBounds,
  isDateFormatYYYYMMDD,
  toMoment,
  toStoredDateText,
} from '../../../runner/data/pure/dates';
import { operators, type Order, type Tested } from './tested';
import { no, yes } from './truth';

/** Compares a stored moment or day with a moment or a day. A day that meets a moment counts to its end. */
export function testDate({ value, type }: Tested, comparator: '==' | Order, comparison: unknown): Sql {
  const day = getDateStringFromISO(comparison);
  if (!day) return no;
  const isDay = isDateFormatYYYYMMDD(comparison);
  if (comparator === '==') {
    if (type === 'dateOnly') return sql`${value} = ${day}`;
    if (!isDay) return sql`${value} = ${toParameter(toMoment(comparison))}`;
    const { start, end } = getDayBounds(day);
    return sql`${value} >= ${toParameter(start)} and ${value} < ${toParameter(end)}`;
  }
  const isLater = comparator === '>' || comparator === '>=';
  // Where a day and a moment meet, one lies before the end of the other, or not.
  const meeting = operators[isLater ? '>=' : '<'];
  const test =
    type === 'dateOnly'
      ? sql`${value} ${isDay ? operators[comparator] : meeting} ${day}`
      : isDay
        ? sql`${value} ${meeting} ${toParameter(getDayBounds(day).end)}`
        : sql`${value} ${operators[comparator]} ${toParameter(toMoment(comparison))}`;
  // What has no date has no end.
  return sql`coalesce(${test}, ${isLater ? yes : no})`;
}

const [EARLIEST, LATEST] = ['0001-01-01T00:00Z', '9999-12-31T23:59:59.999Z'].map(Date.parse) as [
  number,
  number,
];

/** The database knows fewer years than the app, but more than are stored. */
const toParameter = (moment: number): string =>
  toStoredDateText(Math.min(Math.max(moment, EARLIEST), LATEST));
