import { realShops } from './shops';

/** A field of an administrators' form; its label is the name of the field. */
export const optional = <Label extends string>(label: Label) => ({
  label,
  placeholder: `Enter ${label}...`,
});

/** The same for a field that must be filled in. */
export const required = <Label extends string>(label: Label) =>
  ({ ...optional(label), required: true }) as const;

/** The field that says to which shop something belongs. */
export const shopField = (choices = realShops) =>
  ({
    ...required('店舗情報'),
    placeholder: 'Select 店舗情報...',
    choices,
    shows: '店舗名',
  }) as const;
