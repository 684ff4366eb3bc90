import sql, { type Sql } from 'sql-template-tag';
import type { ComparedType } from '../../../runner/data/bindings/conditions';

/** A column, and the type by which its values are compared. */
export interface Tested {
  readonly value: Sql;
  readonly type: ComparedType;
}

export const operators = { '>': sql`>`, '<': sql`<`, '>=': sql`>=`, '<=': sql`<=` };
export type Order = keyof typeof operators;
