import { Refusal } from '../http/Refusal';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';

/** The record's row; without one the request is refused. */
export function findRow(store: Store, tableId: string, id: number): Row {
  const row = store.find(tableId, id);
  if (!row) throw new Refusal(404, 'この情報は見つかりませんでした。');
  return row;
}
