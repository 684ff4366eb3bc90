import { Refusal } from '../http/Refusal';
import type { Requester } from '../sessions/sessions';
import type { Change } from '../storage/change';
import type { Store } from '../storage/store';
import { checkMayChange, checkMayJoin } from './checkRights';
import { findRow } from './findRow';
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
  const row = findRow(store, holder.tableId, holder.id);
  if (getRelation(holder.tableId, fieldId)?.type === 'belongsTo') {
    checkMayChange(requester, row, { [fieldId]: other.id });
    const isJoined = row.fields[fieldId] === other.id;
    if (isJoined !== joined)
      change.update(row, { [fieldId]: joined ? findRow(store, other.tableId, other.id).id : null });
    return;
  }
  const joining = findRow(store, other.tableId, other.id);
  checkMayJoin(requester, holder.tableId, fieldId, joining);
  const rest = toIds(row.fields[fieldId]).filter(id => id !== joining.id);
  change.update(row, { [fieldId]: joined ? [...rest, joining.id] : rest });
}
