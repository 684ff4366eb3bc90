import sql, { type Sql } from 'sql-template-tag';
import type { RelationFieldType } from '../../../runner/definition/schema';
import type { Requester } from '../../sessions/sessions';
import { column, joinTable, named, table } from '../tables/names';
import { mayRead } from './mayRead';

/** A relation as a row of its table has it. */
export interface Relation {
  /** The name of the row. */
  readonly row: string;
  readonly tableId: string;
  readonly fieldId: string;
  readonly type: RelationFieldType;
}

/** The ids to which a relation to many leads. */
interface Links {
  /** Names the rows that hold them `link`. */
  readonly from: Sql;
  readonly where: Sql;
  readonly id: Sql;
  readonly order: Sql;
}

export function getLinks({ row, tableId, fieldId, type }: Relation): Links {
  const ownId = named(row, 'id');
  switch (type.type) {
    case 'belongsTo':
      throw new Error(`${fieldId} leads to a single record.`);
    case 'hasMany':
      return {
        from: sql`${table(type.tableId)} link`,
        where: sql`${column('link', type.tableId, fieldId)} = ${ownId}`,
        id: sql`link.id`,
        order: sql`link.id`,
      };
    case 'manyToMany':
      return {
        from: sql`${joinTable(tableId, fieldId)} link`,
        where: sql`link.from_id = ${ownId}`,
        id: sql`link.to_id`,
        order: sql`link.position`,
      };
    case 'manyToManyReverse':
      return {
        from: sql`${joinTable(type.tableId, fieldId)} link`,
        where: sql`link.to_id = ${ownId}`,
        id: sql`link.from_id`,
        order: sql`link.from_id`,
      };
  }
}

/**
 * The records, named `other`, to which a relation leads, and none that the requester may not see: what follows "from",
 * with a condition at its end.
 */
export function getRelated(requester: Requester, relation: Relation, other: string): Sql {
  const { row, tableId, fieldId, type } = relation;
  const id = named(other, 'id');
  const target = sql`${table(type.tableId)} ${named(other)}`;
  const isShown = mayRead(requester, type.tableId, other);
  if (type.type === 'belongsTo')
    return sql`${target} where ${id} = ${column(row, tableId, fieldId)} and ${isShown}`;
  const links = getLinks(relation);
  return sql`${links.from} join ${target} on ${id} = ${links.id}
    where ${links.where} and ${isShown}`;
}
