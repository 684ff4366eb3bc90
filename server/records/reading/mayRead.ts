import sql, { type Sql } from 'sql-template-tag';
import type { Requester } from '../../sessions/sessions';
import { getRights } from '../rights';
import { column } from '../tables/names';
import { no, yes } from './truth';

/** Whether the requester may read a row of the table. */
export function mayRead({ user, isAdministrator }: Requester, tableId: string, row: string): Sql {
  const { read, owner = 'id' } = getRights(tableId);
  if (isAdministrator) return yes;
  switch (read) {
    case 'everybody':
      return yes;
    case 'members':
      return user ? yes : no;
    case 'owner':
      return user ? sql`${column(row, tableId, owner)} = ${user.id}` : no;
    case 'administrators':
      return no;
  }
}
