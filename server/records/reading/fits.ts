import sql, { type Sql } from 'sql-template-tag';

/** In a list, and behind it: a relation that is walked to and fro would soon fill all memory. */
export const MOST_RECORDS = 20_000;

/** In bytes, for as many. To send them takes ten times as much memory. */
const MOST_TEXT = 30_000_000;

/** Whether so much may be sent. What is found has a row for each record, with its `size`. */
export const fits = (found: Sql): Sql => sql`(
  select count(*) <= ${MOST_RECORDS} and coalesce(sum(size), 0) <= ${MOST_TEXT}
  from (${found} limit ${MOST_RECORDS + 1}) found)`;
