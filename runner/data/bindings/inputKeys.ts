import type { InputSource } from '../../definition/binding';
import type { BindingScope } from './context';

/** The key under which the store keeps the value of the input that a source names. */
export function getInputKey(
  { objectId }: Pick<InputSource, 'objectId'>,
  { getBindingsList }: Pick<BindingScope, 'getBindingsList'>,
): string {
  if (typeof objectId === 'string') return objectId;
  const rows = getBindingsList().slice(0, objectId.length - 1);
  return [...rows, objectId.at(-1)].join('.');
}

/** The key under which an input keeps its own value: each row of a list has one of its own. */
export const getInputId = (objectId: string, { getBindingsList }: Pick<BindingScope, 'getBindingsList'>) =>
  [...getBindingsList(), objectId].join('.');
