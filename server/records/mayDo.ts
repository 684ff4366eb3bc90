import { Refusal } from '../http/Refusal';
import { rights, type Rights, type Who } from './rights';
import type { Asker } from '../sessions/sessions';
import type { Fields, Row } from '../storage/row';
import { tableNames } from './schema';

const none: Rights = { read: 'administrators' };

function getRights(tableId: string): Rights {
  const name = tableNames.get(tableId);
  return name ? rights[name] : none;
}

type Owned = Pick<Row, 'fields'> & { readonly id?: number };

const isOwner = ({ user }: Asker, { owner }: Rights, record: Owned) =>
  user !== undefined && (owner === 'id' ? record.id : record.fields[owner ?? '']) === user.id;

function isAmong(who: Who | undefined, asker: Asker, its: Rights, record: Owned): boolean {
  if (asker.isAdministrator) return true;
  switch (who) {
    case 'everybody':
      return true;
    case 'members':
      return asker.user !== undefined;
    case 'owner':
      return isOwner(asker, its, record);
    case 'administrators':
    case undefined:
      return false;
  }
}

export function mayRead(asker: Asker, row: Row): boolean {
  const its = getRights(row.tableId);
  return isAmong(its.read, asker, its, row);
}

function refuse({ user }: Asker): never {
  if (!user) throw new Refusal(401, 'ログインしてください。');
  throw new Refusal(403, 'この操作は管理者だけが行えます。');
}

export function checkMayList(asker: Asker, tableId: string) {
  const { read } = getRights(tableId);
  if (asker.isAdministrator || read === 'everybody') return;
  if (!asker.user || read === 'administrators') refuse(asker);
}

export function checkMayRead(asker: Asker, row: Row) {
  if (!mayRead(asker, row)) refuse(asker);
}

export function checkMayCreate(asker: Asker, tableId: string, fields: Fields) {
  const its = getRights(tableId);
  if (!isAmong(its.create, asker, its, { fields })) refuse(asker);
  checkFields(asker, its, fields);
}

/** A change of nothing only asks for the record as it stands. */
export function checkMayChange(asker: Asker, row: Row, fields: Fields) {
  checkMayRead(asker, row);
  if (!Object.keys(fields).length) return;
  const its = getRights(row.tableId);
  if (!isAmong(its.change, asker, its, row)) refuse(asker);
  checkFields(asker, its, fields);
}

function checkFields(asker: Asker, { only, never }: Rights, fields: Fields) {
  const isOpen = (id: string) => !never?.includes(id) && (!only || only.includes(id));
  if (asker.isAdministrator || Object.keys(fields).every(isOpen)) return;
  throw new Refusal(403, 'この項目は管理者だけが変更できます。');
}

export function checkMayDelete(asker: Asker, row: Row) {
  const its = getRights(row.tableId);
  if (!isAmong(its.delete, asker, its, row)) refuse(asker);
}

/** Members put themselves into some sets; who is in the others is up to administrators. */
export function checkMayJoin(asker: Asker, tableId: string, fieldId: string, joining: Row) {
  const isOwn = joining.id === asker.user?.id && getRights(tableId).join?.includes(fieldId);
  if (!asker.isAdministrator && !isOwn) refuse(asker);
}
