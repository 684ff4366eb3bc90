import sql, { join, type Sql } from 'sql-template-tag';

export const yes = sql`true`;
export const no = sql`false`;

/** Holds wherever the condition doesn't, also where that can't be told. */
export const not = (condition: Sql): Sql => sql`(${condition}) is not true`;

export const all = (conditions: Sql[]): Sql =>
  conditions.length ? sql`(${join(conditions, ' and ')})` : yes;

export const any = (conditions: Sql[]): Sql => (conditions.length ? sql`(${join(conditions, ' or ')})` : no);
