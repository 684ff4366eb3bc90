import sql, { type Sql } from 'sql-template-tag';
import type { Requester } from '../../sessions/sessions';
import { getRights } from '../rights';
import { column } from '../tables/names';
import { no, yes } from './truth';

/** Whether the requester may read a row of the table. */
export function mayRead({ user, isAdministrator }: Requester, tableId: string, row: string): Sql {
  const { read, owner = 'id' } = getRights(tableId);
  if (isAdministrator || read === 'everybody') return yes;
  if (!user || read === 'administrators') return no;
  return read === 'members' ? yes : sql`${column(row, tableId, owner)} = ${user.id}`;
}
