import sql from 'sql-template-tag';
import { tables } from '../../app/schema';
import type { PlainRecord } from '../../runner/data/pure/recordPaths';
import { Refusal } from '../http/Refusal';
import type { Requester } from '../sessions/sessions';
import type { Query } from '../storage/database';
import type { FoundRecord } from './findRecord';
import { mayRead } from './reading/mayRead';
import { no } from './reading/truth';
import { getRights, getWriter, type Who, type Writer } from './rights';
import type { TableName } from './schema';
import { column, table } from './tables/names';
import { toId } from './toId';

function isAmong(who: Who | undefined, { user, isAdministrator }: Requester, owner: number | null): boolean {
  if (isAdministrator) return true;
  switch (who) {
    case 'everybody':
      return true;
    case 'members':
      return user !== undefined;
    case 'owner':
      return user !== undefined && owner === user.id;
    case 'administrators':
    case undefined:
      return false;
  }
}

function refuse({ user }: Requester): never {
  if (!user) throw new Refusal(401, 'ログインしてください。');
  throw new Refusal(403, 'この操作は管理者だけが行えます。');
}

export function checkMayList(requester: Requester, tableId: string) {
  if (mayRead(requester, tableId, 'r') === no) refuse(requester);
}

export function checkMayRead(requester: Requester, record: FoundRecord) {
  if (!record.isReadable) refuse(requester);
}

export function checkMayCreate(requester: Requester, tableId: string, values: PlainRecord) {
  const its = getRights(tableId);
  const owner = toId(values[its.owner ?? '']) ?? null;
  if (!isAmong(its.create, requester, owner)) refuse(requester);
  checkFields(requester, tableId, values);
}

/** A change of nothing only asks for the record as it stands. */
export function checkMayChange(requester: Requester, record: FoundRecord, values: PlainRecord) {
  checkMayRead(requester, record);
  if (!Object.keys(values).length) return;
  if (!isAmong(getRights(record.tableId).change, requester, record.owner)) refuse(requester);
  checkFields(requester, record.tableId, values);
}

function checkFields(requester: Requester, tableId: string, values: PlainRecord) {
  const isFor = (writer: Writer) => (fieldId: string) => getWriter(tableId, fieldId) === writer;
  const fieldIds = Object.keys(values);
  const closed = fieldIds.find(isFor('server'));
  if (closed) throw new Refusal(400, { [closed]: 'この項目は変更できません。' });
  if (requester.isAdministrator || fieldIds.every(isFor('author'))) return;
  throw new Refusal(403, 'この項目は管理者だけが変更できます。');
}

export function checkMayDelete(requester: Requester, { tableId, owner }: FoundRecord) {
  if (!isAmong(getRights(tableId).delete, requester, owner)) refuse(requester);
}

/** Members put themselves into some sets; who is in the others is up to administrators. */
export function checkMayJoin(requester: Requester, tableId: string, fieldId: string, joining: number) {
  const isOwn = joining === requester.user?.id && getWriter(tableId, fieldId) === 'joining';
  if (!requester.isAdministrator && !isOwn) refuse(requester);
}

/** Some sets are only for members who have a record of another table. */
export async function checkHasRecord(query: Query, requester: Requester, tableName: TableName | undefined) {
  if (!tableName || requester.isAdministrator) return;
  const { id: tableId } = tables[tableName];
  const owner = column('r', tableId, getRights(tableId).owner ?? 'id');
  const [own] = await query(sql`
    select from ${table(tableId)} r where ${owner} = ${requester.user?.id} limit 1`);
  if (!own) throw new Refusal(403, 'この操作は会員だけが行えます。');
}
