import { Refusal } from '../http/Refusal';
import type { Requester } from '../sessions/sessions';
import type { Change } from '../storage/change';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';
import { checkMayChange, checkMayJoin } from './checkRights';
import { toIds } from './reader';
import { getRelation, isFarSide } from './schema';

interface LinkEnd {
  readonly tableId: string;
  readonly id: number;
}

export interface Link {
  readonly fieldId: string;
  readonly from: LinkEnd;
  readonly to: LinkEnd;
}

/** Joins two records by a relation of the first, or parts them. Doing so again changes nothing. */
export function setLink(
  store: Store,
  change: Change,
  requester: Requester,
  { fieldId, from, to }: Link,
  joined: boolean,
) {
  const relation = getRelation(from.tableId, fieldId);
  if (relation?.tableId !== to.tableId) throw new Refusal(400, `No relation ${fieldId} joins these tables.`);
  const [holder, other] = isFarSide(relation) ? [to, from] : [from, to];
  const row = findRow(store, holder);
  if (getRelation(holder.tableId, fieldId)?.type === 'belongsTo') {
    checkMayChange(requester, row, { [fieldId]: other.id });
    const isJoined = row.fields[fieldId] === other.id;
    if (isJoined !== joined) change.update(row, { [fieldId]: joined ? findRow(store, other).id : null });
    return;
  }
  const joining = findRow(store, other);
  checkMayJoin(requester, holder.tableId, fieldId, joining);
  const rest = toIds(row.fields[fieldId]).filter(id => id !== joining.id);
  change.update(row, { [fieldId]: joined ? [...rest, joining.id] : rest });
}

function findRow(store: Store, { tableId, id }: LinkEnd): Row {
  const row = store.find(tableId, id);
  if (!row) throw new Refusal(404, 'この情報は見つかりませんでした。');
  return row;
}
