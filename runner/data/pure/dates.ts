export const DAY = 86_400_000;

const twoDigits = (number: number) => (number < 10 ? `0${number}` : `${number}`);

/** The text that a field of type "date" stores for a moment. */
export const toStoredDateText = (moment: number | Date): string => new Date(moment).toISOString();

/** The moment at which the local day of the given moment began. */
export const startOfDay = (moment: number): number => new Date(moment).setHours(0, 0, 0, 0);

/** The local calendar day of a moment, as a field of type "dateOnly" stores it. */
export function toStoredDayText(moment: number): string {
  const date = new Date(moment);
  const year = String(date.getFullYear()).padStart(4, '0');
  return `${year}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

export const isDateFormatYYYYMMDD = (value: unknown): value is string =>
  typeof value === 'string' && value.length === 10 && /^\d{4}-\d\d-\d\d$/.test(value);

/** The moments between which a calendar day lies, in local time: its first one and the next day's. */
export function getDayBounds(day: string): { readonly start: number; readonly end: number } {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  // A new Date would take the year 2, of which a person has just typed the first digit, for 1902.
  const startOf = (dayOfMonth: number) => new Date(2000, 0).setFullYear(year, month - 1, dayOfMonth);
  return { start: startOf(date), end: startOf(date + 1) };
}

/** The moment that a stored date names (the start of a calendar day); NaN where it names none. */
export function toMoment(value: unknown): number {
  if (typeof value === 'string')
    return isDateFormatYYYYMMDD(value) ? getDayBounds(value).start : Date.parse(value);
  return typeof value === 'number' || value instanceof Date ? new Date(value).getTime() : NaN;
}

/** The local calendar day that a stored date lies in; "" where it names none, or one that no calendar has. */
export function getDateStringFromISO(value: unknown): string {
  const moment = toMoment(value);
  const day = Number.isNaN(moment) ? '' : toStoredDayText(moment);
  return isDateFormatYYYYMMDD(value) && day !== value ? '' : day;
}
