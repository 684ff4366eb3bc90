import type { LayoutObjectOf } from '../../../definition/object';

/** The text of a label, given the value of its `text` and that of its own binding. */
export function labelText(
  { attributes, dataBinding }: Pick<LayoutObjectOf<'label'>, 'attributes' | 'dataBinding'>,
  text: unknown,
  bindingData: unknown,
): string {
  const set = dataBinding?.bindingType === 'setText' ? bindingData : text;
  const isMissing = set === undefined || set === null || set === '';
  const shown = isMissing && dataBinding?.includeDefault ? text : set;
  return typeof shown === 'string' ? cut(shown, attributes.maxLength ?? 0) : toText(shown);
}

function cut(text: string, maxLength: number): string {
  const characters = Array.from(text);
  if (maxLength <= 0 || characters.length <= maxLength) return text;
  return `${characters.slice(0, maxLength).join('').trim()}...`;
}

/** 0 is something to show; a missing or false value isn't. */
function toText(value: unknown): string {
  if (value === undefined || value === null || value === false) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value as number | boolean);
}
