import sql from 'sql-template-tag';
import { Refusal } from '../http/Refusal';
import type { Requester } from '../sessions/sessions';
import type { Query } from '../storage/database';
import { mayRead } from './reading/mayRead';
import { getRights } from './rights';
import { column, table } from './tables/names';

/** What the rights to a record depend on. */
export interface FoundRecord {
  readonly tableId: string;
  readonly id: number;
  /** The member to whom it belongs. */
  readonly owner: number | null;
  readonly isReadable: boolean;
}

export async function findRecord(
  query: Query,
  requester: Requester,
  tableId: string,
  id: number | undefined,
): Promise<FoundRecord | undefined> {
  if (!id) return undefined;
  const { owner } = getRights(tableId);
  const [found] = await query<Omit<FoundRecord, 'tableId'>>(sql`
    select r.id, ${owner ? column('r', tableId, owner) : sql`null`} "owner",
      ${mayRead(requester, tableId, 'r')} "isReadable"
    from ${table(tableId)} r where r.id = ${id}`);
  return found && { ...found, tableId };
}

/** What has been found; where that is nothing, the request is refused. */
export function required<Found>(found: Found | undefined): Found {
  if (found === undefined) throw new Refusal(404, 'この情報は見つかりませんでした。');
  return found;
}
