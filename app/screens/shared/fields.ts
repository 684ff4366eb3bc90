/** A field of an administrators' form; its label is the name of the field. */
export const optional = <Label extends string>(label: Label) => ({
  label,
  placeholder: `Enter ${label}...`,
});

/** The same for a field that must be filled in. */
export const required = <Label extends string>(label: Label) =>
  ({ ...optional(label), required: true }) as const;
