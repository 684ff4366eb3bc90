import type { Declaration, Props } from '../../kits/shared/manifest';
import type { Rows } from './kitProps';
import type { Writer, Written } from './object';
import { writeProp } from './writeProp';

type Values = Readonly<Record<string, unknown>>;

/** Writes what a kit component was given as its manifest asks for it. */
export function writeComponent(
  { library, name, props }: Declaration,
  given: Values,
  writer: Writer,
): Written<'libraryComponent'> {
  const actionRefs: string[] = [];

  const writeAll = (declared: Props, values: Values, path = '', written: Record<string, unknown> = {}) => {
    for (const [key, value] of Object.entries(values)) {
      const prop = declared[key];
      if (!prop && key === 'styles') written[key] = { ...(written[key] as Values), ...(value as Values) };
      else if (!prop) throw new Error(`${name} has no prop "${path}${key}".`);
      else if (prop.type === 'group') {
        written[key] = writeAll(prop.members, switchedOn(prop.members, value as Values), `${path}${key}.`);
      } else if (prop.type === 'list') {
        const { binding, shown } = (value as Rows).write(writer);
        written[key] = binding;
        // What each record has of its own stands beside the list.
        writeAll(prop.item, shown, path, written);
      } else {
        written[key] = writeProp(prop, value, writer);
        if (prop.type === 'action') actionRefs.push(`attributes.${path}${key}`);
      }
    }
    return written;
  };

  return {
    attributes: { libraryName: library, componentName: name, ...writeAll(props, given) },
    actionRefs,
  };
}

/** What is given is meant to be there, unless it says that it is off; then it does nothing either. */
function switchedOn(declared: Props, values: Values): Values {
  if (!('enabled' in declared)) return values;
  if (values['enabled'] !== false) return { enabled: true, ...values };
  return Object.fromEntries(Object.entries(values).filter(([prop]) => declared[prop]?.type !== 'action'));
}
