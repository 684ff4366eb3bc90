import { escapeLiteral } from 'pg';
import sql, { raw, type Sql } from 'sql-template-tag';
import { datasourceId } from '../../../app/schema';
import { getFields, isRelation } from '../schema';
import { column, named } from '../tables/names';
import { toDateText, toDayText } from './dateText';

const known = new Map<string, ReadonlyMap<string, string>>();

/**
 * What a row holds itself of the fields that are sent: no passwords, and of relations only single ids. As texts
 * that are written once, since every list needs them.
 */
export function getOwnFields(tableId: string, row: string): ReadonlyMap<string, string> {
  const key = `${tableId} ${row}`;
  const fields = known.get(key) ?? new Map(writeOwnFields(tableId, row));
  known.set(key, fields);
  return fields;
}

function* writeOwnFields(tableId: string, row: string): Iterable<readonly [fieldId: string, text: string]> {
  const id = named(row, 'id');
  const [datasource, table] = [datasourceId, tableId].map(text => raw(escapeLiteral(text)));
  const write = (fieldId: string, value: Sql) => [fieldId, sql`${value} ${named(fieldId)}`.text] as const;
  yield write('id', id);
  yield write('created_at', toDateText(named(row, 'created_at')));
  yield write('updated_at', toDateText(named(row, 'updated_at')));
  yield write(
    '_meta',
    sql`json_build_object('datasourceId', ${datasource}, 'tableId', ${table}, 'id', ${id})`,
  );
  for (const [fieldId, { type }] of getFields(tableId)) {
    const value = column(row, tableId, fieldId);
    if (type === 'date') yield write(fieldId, toDateText(value));
    else if (type === 'dateOnly') yield write(fieldId, toDayText(value));
    else if (isRelation(type) ? type.type === 'belongsTo' : type !== 'password') yield write(fieldId, value);
  }
}
