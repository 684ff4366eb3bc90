import sql, { type Sql } from 'sql-template-tag';

/** As the app writes moments and days, whatever the database's own settings are. */
export const toDateText = (moment: Sql): Sql =>
  sql`to_char(${moment} at time zone 'UTC', 'YYYY-MM-DD"T"HH24:MI:SS.MS"Z"')`;

export const toDayText = (day: Sql): Sql => sql`to_char(${day}, 'YYYY-MM-DD')`;
