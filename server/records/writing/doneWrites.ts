import sql from 'sql-template-tag';
import type { Query } from '../../storage/database';

/** Marks of writes that must not count twice: the app repeats them when an answer gets lost. */
export const doneWrites = sql`
  mark text primary key,
  done_at timestamp(3) with time zone not null default now(),
  unique (done_at, mark)`;

/** Notes a write together with what it changes. False: it has been made already, by an earlier request. */
export async function noteWrite(query: Query, mark: string | null): Promise<boolean> {
  if (!mark) return true;
  await query(sql`delete from server.done_writes where done_at < now() - interval '30 days'`);
  const noted = await query(
    sql`insert into server.done_writes (mark) values (${mark}) on conflict do nothing returning mark`,
  );
  return noted.length > 0;
}
