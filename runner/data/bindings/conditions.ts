import type { Comparator } from '../../definition/binding';
import type { Coordinates } from '../../definition/record';
import type { DataType, RelationFieldType } from '../../definition/schema';
import { getDateStringFromISO, getDayBounds, isDateFormatYYYYMMDD, toMoment } from '../pure/dates';
import { asKilometers, kilometersBetweenLocations } from '../pure/distance';
import { parseStringToNumber } from '../pure/parseStringToNumber';
import { isRecord } from '../pure/recordPaths';
import { holdsText, toComparable } from '../pure/texts';

/** The type of the tested field, as its binding or its table names it. */
export type ComparedType = DataType | RelationFieldType | null | undefined;

export interface ConditionOptions {
  /** Lists are filtered so: a record without a date has no end and passes ">". */
  readonly missingDatePasses?: boolean | undefined;
  readonly radius?: unknown;
  /** "miles"; anything else means kilometers. */
  readonly unit?: unknown;
  readonly radiusKms?: unknown;
}

export type ValueTest = (value: unknown) => boolean;

type TestMaker = (type: ComparedType, comparison: unknown, options: ConditionOptions) => ValueTest;

export function isEmpty(value: unknown): boolean {
  if (typeof value !== 'object') return value === undefined || value === '';
  return value === null || (Array.isArray(value) && !value.length);
}

const isTrue: ValueTest = value => value === true || value === 'true';

/** A record counts as its id, an upload as its path. */
export function toText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  if (!isRecord(value)) return '';
  const meta = value._meta;
  return toText((isRecord(meta) ? meta.id : undefined) ?? value.id ?? value.url);
}

const isDate = (type: ComparedType) => type === 'date' || type === 'dateOnly';

function testEquality(type: ComparedType, comparison: unknown): ValueTest {
  if (comparison === undefined) return isEmpty;
  if (type === 'boolean') {
    const wanted = isTrue(comparison);
    return value => isTrue(value) === wanted;
  }
  if (isEmpty(comparison)) return () => false;
  if (type === 'number') {
    const wanted = parseStringToNumber(comparison);
    return value => parseStringToNumber(value) === wanted;
  }
  if (isDate(type)) {
    const day = getDateStringFromISO(comparison);
    const moment = toMoment(comparison);
    const isDay = isDateFormatYYYYMMDD(comparison);
    return value =>
      isDay || isDateFormatYYYYMMDD(value)
        ? !isEmpty(value) && getDateStringFromISO(value) === day
        : toMoment(value) === moment;
  }
  return testText(comparison);
}

/** What has no text, such as a list, equals nothing. */
function testText(comparison: unknown): ValueTest {
  const wanted = toText(comparison);
  return value => wanted !== '' && toText(value) === wanted;
}

type Order = '>' | '<' | '>=' | '<=';

function isInOrder<T extends number | string>(order: Order, left: T, right: T): boolean {
  switch (order) {
    case '>':
      return left > right;
    case '<':
      return left < right;
    case '>=':
      return left >= right;
    case '<=':
      return left <= right;
  }
}

/** A calendar day that meets a moment counts to its end, in local time. */
function testDateOrder(order: Order, comparison: unknown, missingPasses: boolean): ValueTest {
  const isLater = order === '>' || order === '>=';
  const day = getDateStringFromISO(comparison);
  if (!day) return () => false;
  if (isDateFormatYYYYMMDD(comparison)) {
    const { end } = getDayBounds(day);
    return value => {
      if (isEmpty(value)) return missingPasses && isLater;
      if (isDateFormatYYYYMMDD(value)) return isInOrder(order, value, day);
      return isInOrder(isLater ? '>=' : '<', toMoment(value), end);
    };
  }
  const moment = toMoment(comparison);
  return value => {
    if (isEmpty(value)) return missingPasses && isLater;
    if (isDateFormatYYYYMMDD(value)) return isInOrder(isLater ? '>=' : '<', value, day);
    return isInOrder(order, toMoment(value), moment);
  };
}

const testOrder =
  (order: Order): TestMaker =>
  (type, comparison, options) => {
    if (isDate(type)) return testDateOrder(order, comparison, options.missingDatePasses === true);
    if (isEmpty(comparison)) return () => false;
    if (type === 'number') {
      const limit = parseStringToNumber(comparison);
      return value => isInOrder(order, parseStringToNumber(value), limit);
    }
    const limit = toComparable(toText(comparison));
    return value => {
      const text = toText(value);
      return text !== '' && isInOrder(order, toComparable(text), limit);
    };
  };

/** A list is one of records or of their ids. */
function testMembership(comparison: unknown): ValueTest {
  const isWanted = testText(comparison);
  return value => (Array.isArray(value) ? value.some(isWanted) : isWanted(value));
}

function testContent(comparison: unknown): ValueTest {
  const isMember = testMembership(comparison);
  const wanted = toText(comparison);
  return value =>
    Array.isArray(value) ? isMember(value) : !isEmpty(value) && holdsText(toText(value), wanted);
}

const getCoordinates = (place: unknown) =>
  (place as { readonly coordinates?: Coordinates } | null | undefined)?.coordinates;

function testDistance(comparison: unknown, passes: (kilometers: number) => boolean): ValueTest {
  const center = getCoordinates(comparison);
  return value => {
    const place = getCoordinates(value);
    return center !== undefined && place !== undefined && passes(kilometersBetweenLocations(place, center));
  };
}

const getRadius = (options: ConditionOptions) =>
  options.radiusKms === undefined
    ? asKilometers(parseStringToNumber(options.radius), options.unit)
    : parseStringToNumber(options.radiusKms);

const not =
  (test: ValueTest): ValueTest =>
  value =>
    !test(value);

const comparators: { readonly [C in Comparator]: TestMaker } = {
  '==': testEquality,
  '!=': (type, comparison) => not(testEquality(type, comparison)),
  '>': testOrder('>'),
  '<': testOrder('<'),
  '>=': testOrder('>='),
  '<=': testOrder('<='),
  true: () => isTrue,
  false: () => not(isTrue),
  contains: (_, comparison) => testContent(comparison),
  listContains: (_, comparison) => testMembership(comparison),
  listNotContains: (_, comparison) => not(testMembership(comparison)),
  distanceLessThan: (_, comparison, options) => {
    const radius = getRadius(options);
    return testDistance(comparison, kilometers => kilometers < radius);
  },
  distanceGreaterThan: (_, comparison, options) => {
    const radius = getRadius(options);
    return testDistance(comparison, kilometers => kilometers > radius);
  },
};

export const isComparator = (value: unknown): value is Comparator =>
  typeof value === 'string' && Object.hasOwn(comparators, value);

/** The test of one condition, for use on many values. */
export const getTest = (
  comparator: Comparator,
  type: ComparedType,
  comparison?: unknown,
  options: ConditionOptions = {},
): ValueTest => comparators[comparator](type, comparison, options);

/**
 * Whether a value passes a condition. Without a comparison (`undefined`) "==" asks whether the
 * value is empty; a comparison that is there but empty (null, "") equals nothing, not even another
 * empty value.
 */
export const evaluateCondition = (
  value: unknown,
  comparator: Comparator,
  type: ComparedType,
  comparison?: unknown,
  options?: ConditionOptions,
): boolean => getTest(comparator, type, comparison, options)(value);
