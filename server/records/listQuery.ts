import { decodeColumnFilter, type ColumnFilter } from '../../runner/data/bindings/columnFilter';
import type { RelationFilter } from '../../runner/data/bindings/dependencies/dependency';
import { Refusal } from '../http/Refusal';
import type { Includes } from './reader';
import { getField, getRelation } from './schema';

export interface ListQuery {
  readonly includes: Includes;
  readonly counts: readonly string[];
  readonly from: RelationFilter | undefined;
  readonly columnFilter: ColumnFilter;
  readonly sort: { readonly fieldId: string; readonly descending: boolean } | undefined;
  readonly offset: number;
  readonly limit: number;
}

type Keys = Readonly<Record<string, string>>;

const split = (text: string | undefined) => (text ? text.split(',') : []);

/** Reads the query keys of a table's address. Keys that change nothing here are left unread. */
export function readListQuery(tableId: string, keys: Keys): ListQuery {
  return {
    includes: readIncludes(tableId, keys.include),
    counts: split(keys.counts),
    from: keys.filter ? readRelationFilter(keys.filter) : undefined,
    columnFilter: readColumnFilter(keys.column_filter),
    sort: readSort(tableId, keys.sort),
    offset: readWhole('offset', keys.offset) ?? 0,
    limit: readWhole('limit', keys.limit) ?? Infinity,
  };
}

/** "c_a,c_a.c_b" leads over the relation c_a, and from there over c_b. */
export function readIncludes(tableId: string, text: string | undefined): Includes {
  const includes: Record<string, Includes> = {};
  for (const path of split(text)) {
    let level: Record<string, Includes> = includes;
    let table = tableId;
    for (const fieldId of path.split('.')) {
      const relation = getRelation(table, fieldId);
      if (!relation) throw new Refusal(400, `"include" names no relation: ${fieldId}`);
      table = relation.tableId;
      level = level[fieldId] ??= {};
    }
  }
  return includes;
}

function readColumnFilter(text: string | undefined): ColumnFilter {
  const filter = text ? decodeColumnFilter(text) : [];
  if (!filter) throw new Refusal(400, '"column_filter" holds no condition groups.');
  return filter;
}

function readRelationFilter(text: string): RelationFilter {
  let filter: Partial<RelationFilter> | null = null;
  try {
    filter = JSON.parse(text);
  } catch {
    // Told below, as for any other text that is no filter.
  }
  const { tableId, path } = filter ?? {};
  const id = Number(filter?.id);
  if (typeof tableId === 'string' && Array.isArray(path) && Number.isInteger(id))
    return { tableId, id, path };
  throw new Refusal(400, '"filter" must hold tableId, id and path.');
}

const ownKeys = ['id', 'created_at', 'updated_at'];

function readSort(tableId: string, text: string | undefined): ListQuery['sort'] {
  if (!text) return undefined;
  const descending = text.startsWith('-');
  const fieldId = descending ? text.slice(1) : text;
  if (ownKeys.includes(fieldId) || getField(tableId, fieldId)) return { fieldId, descending };
  throw new Refusal(400, `"sort" names no field: ${fieldId}`);
}

function readWhole(key: string, text: string | undefined): number | undefined {
  if (!text) return undefined;
  if (/^\d{1,9}$/.test(text)) return Number(text);
  throw new Refusal(400, `"${key}" must be a whole number.`);
}
