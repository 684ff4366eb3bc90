import type { ScalarType } from '../../../runner/definition/schema';
import { getDateStringFromISO, toMoment, toStoredDateText } from '../../../runner/data/pure/dates';
import { parseStringToNumber } from '../../../runner/data/pure/parseStringToNumber';
import { isRecord, type PlainRecord } from '../../../runner/data/pure/recordPaths';

const pick = (record: PlainRecord, members: readonly string[]) =>
  Object.fromEntries(members.filter(member => member in record).map(member => [member, record[member]]));

/** An upload is known by its path; some inputs hold only that. */
const toUpload = (value: unknown) => {
  if (typeof value === 'string') return { url: value };
  return isRecord(value) && typeof value.url === 'string'
    ? pick(value, ['url', 'filename', 'size', 'metadata'])
    : undefined;
};

/** The database writes years with four digits; one like 0202 was never typed to its end. */
const withFourDigits = (date: string) => (/^[1-9]\d{3}-/.test(date) ? date : undefined);

const toDay = (value: unknown) => withFourDigits(getDateStringFromISO(value));

const toDate = (value: unknown) =>
  toDay(value) === undefined ? undefined : withFourDigits(toStoredDateText(toMoment(value)));

/** What a field of the type stores for a value that isn't empty; nothing where it can't store it. */
const readers: Readonly<Record<Exclude<ScalarType, 'password'>, (value: unknown) => unknown>> = {
  text: value => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined),
  number: value => {
    const number = parseStringToNumber(value);
    return Number.isFinite(number) ? number : undefined;
  },
  boolean: value => {
    if (value === true || value === 'true') return true;
    return value === false || value === 'false' ? false : undefined;
  },
  date: toDate,
  dateOnly: toDay,
  image: toUpload,
  file: toUpload,
  location: value => (isRecord(value) && isRecord(value.coordinates) ? value : undefined),
};

const problems: Readonly<Record<keyof typeof readers, string>> = {
  text: '文字を入力してください。',
  number: '数字を入力してください。',
  boolean: '「はい」か「いいえ」を選んでください。',
  date: '日時を入力してください。',
  dateOnly: '日付を入力してください。',
  image: '画像をもう一度選んでください。',
  file: 'ファイルをもう一度選んでください。',
  location: '場所をもう一度選んでください。',
};

export type ReadValue = { readonly value: unknown } | { readonly problem: string };

export function readScalar(type: keyof typeof readers, value: unknown): ReadValue {
  const read = readers[type](value);
  return read === undefined ? { problem: problems[type] } : { value: read };
}
