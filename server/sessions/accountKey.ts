import sql, { raw, type Sql } from 'sql-template-tag';

/** Those that people type without seeing them; Japanese keyboards write a wide one. */
const blanks = raw(
  String.raw`E'\t\n\v\f\r \u00a0\u1680\u2000\u2001\u2002\u2003\u2004\u2005\u2006\u2007\u2008\u2009\u200a\u2028\u2029\u202f\u205f\u3000\ufeff'`,
);

/** What counts of an e-mail address or a user name: no blanks around it, no capitals; nothing of an empty one. */
export const toAccountKey = (name: Sql): Sql =>
  sql`nullif(lower(btrim(${name}, ${blanks}) collate "und-x-icu"), '')`;
