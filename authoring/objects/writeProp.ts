import type { ValueProp } from '../../kits/shared/manifest';
import type { Binding, RelationSource } from '../../runner/definition/binding';
import { writeCondition } from '../values/condition';
import type { Read } from '../values/scope';
import { writeText, writeValue } from '../values/text';
import { type Inclusion, NumberFormula, Value } from '../values/values';
import type { GivenAs, SavedIn } from './kitProps';
import type { Writer } from './object';
import { writePicture } from './pictures';

/** Writes one value as the runner reads it for this type and role of prop. */
export const writeProp = (prop: ValueProp, value: unknown, writer: Writer): unknown =>
  prop.role === 'autosaveInput'
    ? writeSaved(value as SavedIn[keyof SavedIn], writer)
    : (writers[prop.type] as (given: unknown, writer: Writer) => unknown)(value, writer);

const asItIs = (given: unknown) => given;
const writeIfLookedUp = (given: unknown, writer: Writer) =>
  given instanceof Value || given instanceof NumberFormula ? writeValue(given, writer) : given;

const writers: { readonly [T in keyof GivenAs]: (given: GivenAs[T], writer: Writer) => unknown } = {
  text: writeText,
  number: writeIfLookedUp,
  boolean: writeIfLookedUp,
  color: asItIs,
  icon: asItIs,
  image: writePicture,
  video: writeText,
  file: writeIfLookedUp,
  action: (actions, writer) => writer.act(actions),
  condition: (test, writer) => writeCondition(test, {}, writer),
  object: asItIs,
};

/** Names what the component changes: a field of a record, or whether a relation includes a record. */
function writeSaved(given: SavedIn[keyof SavedIn], writer: Writer): Binding {
  const binding = writer.bind(given instanceof Value ? given.read : readInclusion(given));
  const { source } = binding;
  const changed = source.type === 'autosave' ? source.source : source.type === 'field' ? source : undefined;
  if (changed?.source?.type === 'data') return binding;
  throw new Error('A kit component can change only the fields of a record that was picked itself.');
}

const readInclusion =
  ({ tested, comparison }: Inclusion): Read =>
  scope => ({
    type: 'autosave',
    dataType: 'boolean',
    source: tested(scope) as RelationSource,
    value: comparison(scope),
  });
