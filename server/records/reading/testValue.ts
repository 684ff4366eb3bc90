import sql, { type Sql } from 'sql-template-tag';
import type { ColumnFilterEntry } from '../../../runner/data/bindings/columnFilter';
import { isEmpty, toText } from '../../../runner/data/bindings/conditions';
import { parseStringToNumber } from '../../../runner/data/pure/parseStringToNumber';
import { toDateText, toDayText } from './dateText';
import { testDate } from './testDate';
import { operators, type Order, type Tested } from './tested';
import { no, not } from './truth';

/**
 * The condition that a value passes where it passes the app's own test, `getEntryTest`: one is the other in SQL.
 * A comparison is worked out here, and only compared there.
 */
export function testValue(tested: Tested, { type: comparator, value: sent }: ColumnFilterEntry): Sql {
  const comparison = sent === '' ? undefined : sent;
  switch (comparator) {
    case 'true':
      return isTrue(tested);
    case 'false':
      return not(isTrue(tested));
    case '==':
      return equals(tested, comparison);
    case '!=':
      return not(equals(tested, comparison));
    case '>':
    case '<':
    case '>=':
    case '<=':
      return isInOrder(tested, comparator, comparison);
    case 'contains':
      return sql`strpos(${inLowerCase(tested)}, ${toText(comparison).toLowerCase()}) > 0`;
    case 'listContains':
      return hasText(tested, comparison);
    case 'listNotContains':
      return not(hasText(tested, comparison));
    case 'distanceLessThan':
    case 'distanceGreaterThan':
      // No table holds places.
      return no;
  }
}

function isTrue({ value, type }: Tested): Sql {
  if (type === 'boolean') return value;
  return type === 'text' ? sql`${value} = 'true'` : no;
}

function equals(tested: Tested, comparison: unknown): Sql {
  const { value, type } = tested;
  if (comparison === undefined)
    return type === 'text' ? sql`coalesce(${value}, '') = ''` : sql`${value} is null`;
  if (type === 'boolean') {
    return comparison === true || comparison === 'true' ? isTrue(tested) : not(isTrue(tested));
  }
  if (isEmpty(comparison)) return no;
  if (type === 'number') return testNumber(tested, sql`=`, comparison);
  return type === 'date' || type === 'dateOnly'
    ? testDate(tested, '==', comparison)
    : hasText(tested, comparison);
}

function isInOrder(tested: Tested, order: Order, comparison: unknown): Sql {
  if (tested.type === 'date' || tested.type === 'dateOnly') return testDate(tested, order, comparison);
  if (isEmpty(comparison)) return no;
  if (tested.type === 'number') return testNumber(tested, operators[order], comparison);
  const limit = toText(comparison).toLowerCase();
  return sql`${inLowerCase(tested)} collate "C" ${operators[order]} ${limit}`;
}

function testNumber({ value }: Tested, operator: Sql, comparison: unknown): Sql {
  const limit = parseStringToNumber(comparison);
  return Number.isNaN(limit) ? no : sql`${value} ${operator} ${limit}::float8`;
}

function hasText(tested: Tested, comparison: unknown): Sql {
  const wanted = toText(comparison);
  return wanted === '' ? no : sql`${textOf(tested)} = ${wanted}`;
}

/** A value as the app writes it. */
function textOf({ value, type }: Tested): Sql {
  switch (type) {
    case 'text':
      return value;
    case 'date':
      return toDateText(value);
    case 'dateOnly':
      return toDayText(value);
    case 'number':
      // By way of a decimal, which is written out in full.
      return sql`${value}::text::numeric::text`;
    case 'image':
    case 'file':
      return sql`${value} ->> 'url'`;
    default:
      return sql`${value}::text`;
  }
}

/** Letters of all languages, whatever the database's own is. */
export const toLowerCase = (text: Sql): Sql => sql`lower((${text}) collate "und-x-icu")`;

/** Nothing for an empty text. */
const inLowerCase = (tested: Tested): Sql => sql`nullif(${toLowerCase(textOf(tested))}, '')`;
