/*
 * Turns a stored value into the text on screen, by the format that a binding asks for. formatValue
 * picks the branch: numbers get their commas by string work, while dates become moments and go
 * either to a calendar wording or to a distance from now. A plain day without a time is always
 * counted in whole days. The Intl formatters are shared by all calls and made on first use, or
 * earlier through prepareDateFormats.
 */
import type { DisplayFormat } from '../../definition/binding';
import { DAY, isDateFormatYYYYMMDD, startOfDay, toMoment } from '../pure/dates';
import { parseStringToNumber } from '../pure/parseStringToNumber';

/** What is shown of a value; a value that the format can't shape stays as it is. */
export function formatValue(value: unknown, format: DisplayFormat | undefined): unknown {
  if (!format || value === null || value === undefined || value === '') return value;
  switch (format.type) {
    case undefined:
      return value;
    case 'commas':
      return groupThousands(value);
    case 'relativeDate':
    case 'absoluteDatetime':
      return formatDate(value, format);
    case 'dateOnlyRelative':
    case 'dateOnlyAbsolute':
      return formatDateOnly(value, format);
    case 'withoutLeadingZero':
      // Only one 0 goes, in either width, and the brackets or spaces before it are kept:
      // '(03)0000' becomes '(3)0000'. A number has no leading zero to lose.
      return typeof value === 'string' ? value.replace(/^([\s(（]*)[0０]/, '$1') : value;
  }
}

export function formatDate(value: unknown, format: DisplayFormat): unknown {
  if (isDateFormatYYYYMMDD(value)) return formatDateOnly(value, format);
  const moment = toMoment(value);
  if (Number.isNaN(moment)) return value;
  return format.type === 'relativeDate' ? formatTimeFromNow(moment) : formatDateAndTime(moment);
}

function formatDateOnly(value: unknown, format: DisplayFormat): unknown {
  const moment = toMoment(value);
  if (Number.isNaN(moment)) return value;
  // relativeDate arrives here too, when formatDate passes on a plain day.
  const isRelative = format.type === 'dateOnlyRelative' || format.type === 'relativeDate';
  return isRelative ? formatDaysFromNow(moment) : formatDay(moment);
}

function groupThousands(value: unknown): unknown {
  const number = parseStringToNumber(value);
  if (!Number.isFinite(number)) return value;
  const text = String(Math.round(number * 1000) / 1000);
  const first = number < 0 ? 1 : 0;
  const point = text.indexOf('.');
  let grouped = text;
  // Commas go in from right to left, so the positions still to come don't shift. For '-1200' the
  // first is at 2, giving '-1,200'; for '-999' it would be at 1, right after the sign, which the
  // bound rules out.
  for (let comma = (point < 0 ? text.length : point) - 3; comma > first; comma -= 3)
    grouped = `${grouped.slice(0, comma)},${grouped.slice(comma)}`;
  return grouped;
}

const day = { year: 'numeric', month: 'short', day: 'numeric' } as const;

// Made once the device's locale data is in place. Each takes a slow phone as long as drawing a screen.
let dateAlone: Intl.DateTimeFormat | undefined;
let dateAndTime: Intl.DateTimeFormat | undefined;
let fromNow: Intl.RelativeTimeFormat | undefined;

const formatDay = (moment: number) => (dateAlone ??= new Intl.DateTimeFormat(undefined, day)).format(moment);

const formatDateAndTime = (moment: number) =>
  (dateAndTime ??= new Intl.DateTimeFormat(undefined, {
    ...day,
    hour: 'numeric',
    minute: '2-digit',
  })).format(moment);

function formatRelative(count: number, unit: Intl.RelativeTimeFormatUnit): string {
  // With 'auto' the locale may use a word such as "tomorrow" in place of a number.
  fromNow ??= new Intl.RelativeTimeFormat(undefined, { numeric: 'auto' });
  // Inside a Japanese sentence there is no space between a number and its unit.
  return fromNow.format(Math.round(count), unit).replace(/ (?=[\u3040-\u9fff])/, '');
}

/** Makes them ready before a screen needs them. Call it while nothing else happens. */
export function prepareDateFormats() {
  formatDay(0);
  formatDateAndTime(0);
}

// Android's JavaScript engine may lack it.
const canFormatRelative = () => 'RelativeTimeFormat' in Intl;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

function formatTimeFromNow(moment: number): string {
  if (!canFormatRelative()) return formatDateAndTime(moment);
  const gap = moment - Date.now();
  if (Math.abs(gap) < HOUR) return formatRelative(gap / MINUTE, 'minute');
  // Below 24 hours the clock counts, even across midnight: at 23:30, something at 01:30 is 2 hours
  // away, not tomorrow.
  if (Math.abs(gap) < DAY) return formatRelative(gap / HOUR, 'hour');
  return formatDaysFromNow(moment);
}

function formatDaysFromNow(moment: number): string {
  if (!canFormatRelative()) return formatDay(moment);
  // Where clocks change, a local day can last 23 or 25 hours, so the quotient is rounded: 23 / 24
  // still counts as 1 day.
  const days = Math.round((startOfDay(moment) - startOfDay(Date.now())) / DAY);
  if (Math.abs(days) < 60) return formatRelative(days, 'day');
  // The averages join up at the borders: 60 days give 2 months, 364 give 12, and 365 give 1 year.
  return Math.abs(days) < 365 ? formatRelative(days / 30.4, 'month') : formatRelative(days / 365.25, 'year');
}
