import type { PlainRecord } from '../../../data/pure/recordPaths';
import type { Binding } from '../../../definition/binding';
import type { ManifestProp, ResolvedListItem } from '../../../definition/kit';
import { asValues, type DeclaredProps, type PropGroup, type PropSet } from './getDeclaredProps';

/** The record that a prop belongs to, and the list that it comes from. */
export interface ItemOfList {
  readonly item: ResolvedListItem;
  readonly list: Binding;
}

/** One prop of a component, with the group whose attributes hold it. */
export interface PlacedProp {
  readonly prop: ManifestProp;
  readonly group: PropGroup;
  readonly row?: ItemOfList | undefined;
}

/** Gives a prop what it needs beside its resolved value: a function to call. Other values stay as they are. */
export type Connect = (value: unknown, placed: PlacedProp) => unknown;

/** The resolved props with their functions, each item of a list with its own. */
export function connectProps(resolved: PlainRecord, declared: DeclaredProps, connect: Connect): PlainRecord {
  const connectGroup = (values: PlainRecord, group: PropGroup, row?: ItemOfList): PlainRecord => {
    const connected: Record<string, unknown> = { ...values };
    for (const prop of group.props) {
      const value = connect(values[prop.name], { prop, group, row });
      if (value !== undefined) connected[prop.name] = value;
    }
    return connected;
  };
  const connectSet = (values: PlainRecord, { own, groups }: PropSet, row?: ItemOfList): PlainRecord => ({
    ...connectGroup(values, own, row),
    ...Object.fromEntries(
      groups.map(group => [group.name, connectGroup(asValues(values[group.name]), group, row)]),
    ),
  });

  const props = connectSet(resolved, declared);
  const lists = Object.entries(declared.lists).flatMap(([name, set]) => {
    const items = resolved[name] as readonly ResolvedListItem[] | undefined;
    const list = declared.own.values[name] as Binding;
    return items ? [[name, items.map(item => connectSet(item, set, { item, list }))]] : [];
  });
  return { ...props, ...(Object.fromEntries(lists) as PlainRecord) };
}
