import sql, { type Sql } from 'sql-template-tag';
import { columnsOf } from '../records/tables/salonColumns';
import type { Query } from '../storage/database';
import { toAccountKey } from './accountKey';

const { Email, Username, Password, ...others } = columnsOf('Users');

interface Account {
  readonly id: number;
  readonly email: string;
  /** Hashed, as the next one. */
  readonly password: string | null;
  /** Nothing once it has expired. */
  readonly temporaryPassword: string | null;
}

/** The user who logs in with this e-mail address or user name, however it is capitalised. */
export async function findAccount(
  query: Query,
  { email, username }: { readonly email?: unknown; readonly username?: unknown },
): Promise<Account | undefined> {
  const isNamed = (column: Sql, name: unknown) =>
    sql`${toAccountKey(column)} = ${toAccountKey(sql`${typeof name === 'string' ? name : null}::text`)}`;
  const [account] = await query<Account>(sql`
    select id, ${Email} "email", ${Password} "password",
      case when ${others['Temporary Password Expiration']} > now() then ${others['Temporary Password']} end
        "temporaryPassword"
    from "Users" where ${isNamed(Email, email)} or ${isNamed(Username, username)} order by id limit 1`);
  return account;
}
