import sql from 'sql-template-tag';
import { Refusal } from '../../http/Refusal';
import type { Requester } from '../../sessions/sessions';
import type { Query } from '../../storage/database';
import { checkHasRecord, checkMayChange, checkMayJoin } from '../checkRights';
import { findRecord, required } from '../findRecord';
import { getRights } from '../rights';
import { getRelation } from '../schema';
import { joinTable, named, getColumnName, table } from '../tables/names';
import { touched } from './saveRecord';

export interface LinkEnd {
  readonly tableId: string;
  readonly id: number | undefined;
}

export interface Link {
  readonly fieldId: string;
  readonly from: LinkEnd;
  readonly to: LinkEnd;
}

/** Joins two records by a relation of the first, or parts them. Doing so again changes nothing. */
export async function setLink(query: Query, requester: Requester, link: Link, joined: boolean) {
  const { fieldId, from, to } = link;
  const relation = getRelation(from.tableId, fieldId);
  if (relation?.tableId !== to.tableId) throw new Refusal(400, `No relation ${fieldId} joins these tables.`);
  const isFarSide = relation.type === 'hasMany' || relation.type === 'manyToManyReverse';
  const [near, far] = isFarSide ? [to, from] : [from, to];
  const holder = required(await findRecord(query, requester, near.tableId, near.id));
  const other = required(await findRecord(query, requester, far.tableId, far.id));

  if (relation.type === 'belongsTo' || relation.type === 'hasMany') {
    checkMayChange(requester, holder, { [fieldId]: other.id });
    const column = named(getColumnName(holder.tableId, fieldId));
    await query(sql`update ${table(holder.tableId)}
      set ${column} = ${joined ? other.id : null}, ${touched}
      where id = ${holder.id} and ${column} is ${joined ? sql`distinct` : sql`not distinct`} from ${other.id}`);
    return;
  }
  checkMayJoin(requester, holder.tableId, fieldId, other.id);
  if (joined) await checkHasRecord(query, requester, getRights(holder.tableId).joinWith);
  const links = joinTable(holder.tableId, fieldId);
  await query(
    joined
      ? sql`insert into ${links} (from_id, to_id) values (${holder.id}, ${other.id}) on conflict do nothing`
      : sql`delete from ${links} where from_id = ${holder.id} and to_id = ${other.id}`,
  );
}
