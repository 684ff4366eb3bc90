import type { Binding, ValueSource } from '../../definition/binding';
import type { Datasource, ExternalSetting, TableSchema } from '../../definition/schema';
import type { StoreState } from '../store/state';
import { outsideRows, type BindingEvalContext } from './context';
import { evaluateBinding } from './evaluate';
import { isBinding } from './sources';

const getTable = (
  datasource: Datasource | undefined,
  tableId: string | undefined,
): TableSchema | undefined => (tableId === undefined ? undefined : datasource?.tables?.[tableId]);

/** The service reads such a table from an external API; undefined for a table that the schema lacks. */
export function isExternalCollection(
  datasource: Datasource | undefined,
  tableId: string | undefined,
): boolean | undefined {
  const table = getTable(datasource, tableId);
  return table && table.type === 'api';
}

/** The bindings in an external table's settings, by their ids: their records must be fetched first. */
export function getExternalCollectionBindings(
  datasource: Datasource | undefined,
  tableId: string | undefined,
): Readonly<Record<string, Binding>> {
  const table = getTable(datasource, tableId);
  const templates = [
    ...(table?.auth ?? []).map(({ value }) => value),
    ...Object.values(table?.endpoints ?? {}).map(({ url }) => url),
  ];
  const bindings: Record<string, Binding> = {};
  for (const part of templates.flat()) if (isBinding(part)) bindings[part.id] ??= part;
  return bindings;
}

/** The settings that a request for an external table carries; null where none holds a template. */
export const resolveAuth = (
  state: StoreState,
  datasource: Datasource | undefined,
  tableId: string | undefined,
  context: BindingEvalContext,
) => resolveTemplates(getTable(datasource, tableId)?.auth, 'value', state, context);

export const resolveEndpoints = (
  state: StoreState,
  datasource: Datasource | undefined,
  tableId: string | undefined,
  context: BindingEvalContext,
) => resolveTemplates(getTable(datasource, tableId)?.endpoints, 'url', state, context);

/** A query names the members of a list as those of a record: by their places. */
function resolveTemplates(
  settings: TableSchema['auth'] | TableSchema['endpoints'] = {},
  key: string,
  state: StoreState,
  context: BindingEvalContext,
): TableSchema['endpoints'] | null {
  const entries = Object.entries(settings as NonNullable<TableSchema['endpoints']>);
  if (!entries.some(([, setting]) => Array.isArray(setting[key]))) return null;
  // The settings belong to the table, not to a row that may be on show.
  const scope = { ...context, ...outsideRows };
  const resolve = (setting: ExternalSetting) =>
    Array.isArray(setting[key])
      ? { ...setting, [key]: evaluateBinding(state, setting[key] as ValueSource, scope) }
      : setting;
  return Object.fromEntries(entries.map(([name, setting]) => [name, resolve(setting)]));
}
