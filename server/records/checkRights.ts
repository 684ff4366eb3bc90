import { Refusal } from '../http/Refusal';
import { rights, type Rights, type Who } from './rights';
import type { Requester } from '../sessions/sessions';
import type { Fields, Row } from '../storage/row';
import { tableNames } from './schema';

const none: Rights = { read: 'administrators' };

function getRights(tableId: string): Rights {
  const name = tableNames.get(tableId);
  return name ? rights[name] : none;
}

type Owned = Pick<Row, 'fields'> & { readonly id?: number };

const isOwner = ({ user }: Requester, { owner }: Rights, record: Owned) =>
  user !== undefined && (owner === 'id' ? record.id : record.fields[owner ?? '']) === user.id;

function isAmong(who: Who | undefined, requester: Requester, its: Rights, record: Owned): boolean {
  if (requester.isAdministrator) return true;
  switch (who) {
    case 'everybody':
      return true;
    case 'members':
      return requester.user !== undefined;
    case 'owner':
      return isOwner(requester, its, record);
    case 'administrators':
    case undefined:
      return false;
  }
}

export function mayRead(requester: Requester, row: Row): boolean {
  const its = getRights(row.tableId);
  return isAmong(its.read, requester, its, row);
}

function refuse({ user }: Requester): never {
  if (!user) throw new Refusal(401, 'ログインしてください。');
  throw new Refusal(403, 'この操作は管理者だけが行えます。');
}

export function checkMayList(requester: Requester, tableId: string) {
  const { read } = getRights(tableId);
  if (requester.isAdministrator || read === 'everybody') return;
  if (!requester.user || read === 'administrators') refuse(requester);
}

export function checkMayRead(requester: Requester, row: Row) {
  if (!mayRead(requester, row)) refuse(requester);
}

export function checkMayCreate(requester: Requester, tableId: string, fields: Fields) {
  const its = getRights(tableId);
  if (!isAmong(its.create, requester, its, { fields })) refuse(requester);
  checkFields(requester, its, fields);
}

/** A change of nothing only asks for the record as it stands. */
export function checkMayChange(requester: Requester, row: Row, fields: Fields) {
  checkMayRead(requester, row);
  if (!Object.keys(fields).length) return;
  const its = getRights(row.tableId);
  if (!isAmong(its.change, requester, its, row)) refuse(requester);
  checkFields(requester, its, fields);
}

function checkFields(requester: Requester, { only, never }: Rights, fields: Fields) {
  const isOpen = (id: string) => !never?.includes(id) && (!only || only.includes(id));
  if (requester.isAdministrator || Object.keys(fields).every(isOpen)) return;
  throw new Refusal(403, 'この項目は管理者だけが変更できます。');
}

export function checkMayDelete(requester: Requester, row: Row) {
  const its = getRights(row.tableId);
  if (!isAmong(its.delete, requester, its, row)) refuse(requester);
}

/** Members put themselves into some sets; who is in the others is up to administrators. */
export function checkMayJoin(requester: Requester, tableId: string, fieldId: string, joining: Row) {
  const isOwn = joining.id === requester.user?.id && getRights(tableId).join?.includes(fieldId);
  if (!requester.isAdministrator && !isOwn) refuse(requester);
}
