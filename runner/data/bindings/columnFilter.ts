import type { Comparator } from '../../definition/binding';
import type { DataType } from '../../definition/schema';
import { decodeBase64, encodeBase64 } from '../pure/base64';
import { isRecord } from '../pure/recordPaths';
import { getTest, isComparator, type ComparedType, type ValueTest } from './conditions';

/** A field behind one relation of the listed table. */
interface RelatedField {
  readonly targetTable: string;
  /** The relation field of the listed table. */
  readonly mainFieldId: string;
  /** The field of the related table. */
  readonly id: string;
  readonly dataType: DataType;
}

export interface ColumnFilterEntry {
  readonly field: string | RelatedField;
  readonly options?: { readonly radiusKms: number };
  /** What the field is compared with; "" asks for an empty field. */
  readonly value: unknown;
  readonly type: Comparator;
}

/** Groups joined by OR, each a list of entries joined by AND. */
export type ColumnFilter = readonly (readonly ColumnFilterEntry[])[];

/** The text that the query key `column_filter` carries; "" lets every record pass. */
export function encodeColumnFilter(groups: ColumnFilter): string {
  if (groups.some(group => !group.length)) return '';
  const distinct = [...new Set(groups.map(group => JSON.stringify(group)))];
  return distinct.length ? encodeBase64(`[${distinct.join(',')}]`) : '';
}

/** The groups that such a text holds; null where it holds none. */
export function decodeColumnFilter(text: string): ColumnFilter | null {
  let groups: unknown;
  try {
    groups = JSON.parse(decodeBase64(text));
  } catch {
    return null;
  }
  const isFilter =
    Array.isArray(groups) && groups.every(group => Array.isArray(group) && group.every(isEntry));
  return isFilter ? (groups as ColumnFilter) : null;
}

/** The test that the values of the entry's field must pass; the type is the field's own. */
export const getEntryTest = (entry: ColumnFilterEntry, type: ComparedType): ValueTest =>
  getTest(entry.type, type, entry.value === '' ? undefined : entry.value, {
    ...entry.options,
    missingDatePasses: true,
  });

function isEntry(value: unknown): value is ColumnFilterEntry {
  if (!isRecord(value) || !isComparator(value.type)) return false;
  const { field } = value;
  return (
    typeof field === 'string' ||
    (isRecord(field) &&
      [field.targetTable, field.mainFieldId, field.id].every(member => typeof member === 'string'))
  );
}
