import type { CSSProperties } from 'react';
import { getDateStringFromISO, toMoment, toStoredDateText } from '../../../data/pure/dates';
import type { DateFieldProps } from './dateFieldProps';

/** For what looks like a date and is none, such as 30 February. The server refuses it, and says so. */
const NO_DATE = 'no date';

/** The browser's own field for dates. */
export const DateField = ({ name, value, hasTime, onPick, invalid, style, ...focus }: DateFieldProps) => (
  <input
    {...focus}
    type={hasTime ? 'datetime-local' : 'date'}
    aria-label={name}
    aria-invalid={invalid}
    // Keeps the browser from offering years of six digits.
    max={hasTime ? '9999-12-31T23:59' : '9999-12-31'}
    value={hasTime ? toLocalMinute(value) : getDateStringFromISO(value)}
    onBlur={({ target }) => {
      focus.onBlur();
      // The browser tells of no change: for it, the field was empty all the time.
      if (target.validity.badInput) onPick(NO_DATE);
      else if (value === NO_DATE) onPick(null);
    }}
    onChange={({ target }) => onPick(target.value === '' ? null : toStored(target.value, hasTime))}
    style={{ ...(style as CSSProperties), ...bare }}
  />
);

const toStored = (text: string, hasTime: boolean) => (hasTime ? toStoredDateText(toMoment(text)) : text);

/** The local time in the form that the browser's field has. */
function toLocalMinute(value: unknown): string {
  const day = getDateStringFromISO(value);
  return day && `${day}T${new Date(toMoment(value)).toTimeString().slice(0, 5)}`;
}

const bare: CSSProperties = {
  minWidth: 0,
  margin: 0,
  border: 0,
  outline: 'none',
  backgroundColor: 'transparent',
  boxSizing: 'border-box',
};
