import type { DisplayFormat } from '../../definition/binding';
import { DAY, isDateFormatYYYYMMDD, startOfDay, toMoment } from '../pure/dates';
import { parseStringToNumber } from '../pure/parseStringToNumber';

/** What is shown of a value; a value that the format can't shape stays as it is. */
export function formatValue(value: unknown, format: DisplayFormat | undefined): unknown {
  if (!format || value === null || value === undefined || value === '') return value;
  switch (format.type) {
    case 'commas':
      return groupThousands(value);
    case 'relativeDate':
    case 'absoluteDatetime':
      return formatDate(value, format);
    case 'dateOnlyRelative':
    case 'dateOnlyAbsolute':
      return formatDateOnly(value, format);
  }
}

export function formatDate(value: unknown, format: DisplayFormat): unknown {
  if (isDateFormatYYYYMMDD(value)) return formatDateOnly(value, format);
  const moment = toMoment(value);
  if (Number.isNaN(moment)) return value;
  return format.type === 'relativeDate' ? tellFromNow(moment) : tellMoment(moment);
}

function formatDateOnly(value: unknown, format: DisplayFormat): unknown {
  const moment = toMoment(value);
  if (Number.isNaN(moment)) return value;
  const isRelative = format.type === 'dateOnlyRelative' || format.type === 'relativeDate';
  return isRelative ? tellDaysFromNow(moment) : tellDay(moment);
}

function groupThousands(value: unknown): unknown {
  const number = parseStringToNumber(value);
  if (!Number.isFinite(number)) return value;
  const text = String(Math.round(number * 1000) / 1000);
  const first = number < 0 ? 1 : 0;
  const point = text.indexOf('.');
  let grouped = text;
  for (let comma = (point < 0 ? text.length : point) - 3; comma > first; comma -= 3)
    grouped = `${grouped.slice(0, comma)},${grouped.slice(comma)}`;
  return grouped;
}

const day = { year: 'numeric', month: 'short', day: 'numeric' } as const;

// Made at first use, when the device's locale data is in place.
let dateAlone: Intl.DateTimeFormat | undefined;
let dateAndTime: Intl.DateTimeFormat | undefined;
let fromNow: Intl.RelativeTimeFormat | undefined;

const tellDay = (moment: number) => (dateAlone ??= new Intl.DateTimeFormat(undefined, day)).format(moment);

const tellMoment = (moment: number) =>
  (dateAndTime ??= new Intl.DateTimeFormat(undefined, {
    ...day,
    hour: 'numeric',
    minute: '2-digit',
  })).format(moment);

function tellGap(count: number, unit: Intl.RelativeTimeFormatUnit): string {
  fromNow ??= new Intl.RelativeTimeFormat(undefined, { numeric: 'auto' });
  // Inside a Japanese sentence there is no space between a number and its unit.
  return fromNow.format(Math.round(count), unit).replace(/ (?=[\u3040-\u9fff])/, '');
}

// The JavaScript engine of Android may come without these texts.
const knowsGaps = () => 'RelativeTimeFormat' in Intl;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

function tellFromNow(moment: number): string {
  if (!knowsGaps()) return tellMoment(moment);
  const gap = moment - Date.now();
  if (Math.abs(gap) < HOUR) return tellGap(gap / MINUTE, 'minute');
  if (Math.abs(gap) < DAY) return tellGap(gap / HOUR, 'hour');
  return tellDaysFromNow(moment);
}

function tellDaysFromNow(moment: number): string {
  if (!knowsGaps()) return tellDay(moment);
  const days = Math.round((startOfDay(moment) - startOfDay(Date.now())) / DAY);
  if (Math.abs(days) < 60) return tellGap(days, 'day');
  return Math.abs(days) < 365 ? tellGap(days / 30.4, 'month') : tellGap(days / 365.25, 'year');
}
