import type { AnyProp, Declaration, ListProp, Props } from '../../kits/shared/manifest';
import type { Binding } from '../../runner/definition/binding';
import type { Actions } from '../actions';
import { type Text, writeText, writeValue } from '../values/text';
import { NumberFormula, Value } from '../values/values';
import type { Writer, Written } from './object';
import { type PictureSource, writePicture } from './pictures';

type Values = Readonly<Record<string, unknown>>;

/** Writes what a kit component was given as its manifest asks for it. */
export function writeComponent(
  { library, name, props }: Declaration,
  given: Values,
  writer: Writer,
  records?: Binding,
): Written<'libraryComponent'> {
  const actionRefs: string[] = [];
  const list = Object.entries(props).find((entry): entry is [string, ListProp] => 'item' in entry[1]);

  const writeAll = (declared: Props, values: Values, path = ''): Values =>
    Object.fromEntries(
      Object.entries(values).map(([prop, value]) => {
        const declaration = declared[prop];
        if (declaration) return [prop, writeProp(declaration, value, `${path}${prop}`)];
        if (prop === 'styles') return [prop, value];
        throw new Error(`${name} has no prop "${path}${prop}".`);
      }),
    );

  const writeProp = (prop: AnyProp, value: unknown, path: string): unknown => {
    if ('members' in prop)
      return writeAll(prop.members, switchedOn(prop.members, value as Values), `${path}.`);
    if (prop.type === 'action') {
      actionRefs.push(`attributes.${path}`);
      return writer.act(value as Actions);
    }
    if (prop.type === 'image') return writePicture(value as PictureSource, writer);
    if (prop.type === 'text' && !('options' in prop)) return writeText(value as Text, writer);
    return value instanceof Value || value instanceof NumberFormula ? writeValue(value, writer) : value;
  };

  return {
    attributes: {
      libraryName: library,
      componentName: name,
      ...writeAll({ ...props, ...list?.[1].item }, given),
      ...(list && { [list[0]]: records }),
    },
    actionRefs,
  };
}

/** What is given is meant to be there, unless it says that it is off; then it does nothing either. */
function switchedOn(declared: Props, values: Values): Values {
  if (!('enabled' in declared)) return values;
  if (values['enabled'] !== false) return { enabled: true, ...values };
  return Object.fromEntries(Object.entries(values).filter(([prop]) => declared[prop]?.type !== 'action'));
}
