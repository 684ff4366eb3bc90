import { createHmac, randomUUID } from 'node:crypto';
import { sign, verify } from 'hono/jwt';
import sql from 'sql-template-tag';
import type { PlainRecord } from '../../runner/data/pure/recordPaths';
import { columnsOf } from '../records/tables/salonColumns';
import { toId } from '../records/toId';
import type { Query } from '../storage/database';

/** Who asks: a member, or a visitor without a session. */
export interface Requester {
  readonly user: { readonly id: number } | undefined;
  readonly isAdministrator: boolean;
  readonly sessionId: string | undefined;
}

const visitor: Requester = { user: undefined, isAdministrator: false, sessionId: undefined };

const { 管理者, Password } = columnsOf('Users');

/** For each member the session in which the password was set: it goes on, while the new password ends all others. */
export const keptSessions = sql`
  user_id integer primary key references "Users" on delete cascade,
  session_id text not null,
  password text not null`;

export const keepSession = (query: Query, userId: number, sessionId: string, password: string) =>
  query(sql`insert into server.kept_sessions values (${userId}, ${sessionId}, ${password})
    on conflict (user_id) do update set session_id = excluded.session_id, password = excluded.password`);

interface Member {
  readonly isAdministrator: boolean | null;
  readonly password: string | null;
  /** The session that goes on in spite of the present password. */
  readonly keptSession: string | null;
}

/** Session tokens. Only this server's own are believed, and only while their user has the password of back then. */
export class Sessions {
  readonly #query: Query;
  readonly #secret: string;

  constructor(query: Query, secret: string) {
    this.#query = query;
    this.#secret = secret;
  }

  makeToken = (userId: number, password: string | null) =>
    sign({ userId, sessionId: randomUUID(), password: this.#toMark(password) }, this.#secret);

  async findRequester(token: unknown): Promise<Requester> {
    const { userId, sessionId, password } = await this.#readToken(token);
    const id = toId(userId);
    if (!id || typeof sessionId !== 'string') return visitor;
    const [member] = await this.#query<Member>(sql`
      select ${管理者} "isAdministrator", ${Password} "password", kept.session_id "keptSession"
      from "Users" left join server.kept_sessions kept on kept.user_id = id and kept.password = ${Password}
      where id = ${id}`);
    if (!member || (password !== this.#toMark(member.password) && sessionId !== member.keptSession))
      return visitor;
    return { user: { id }, isAdministrator: member.isAdministrator === true, sessionId };
  }

  /** Tells passwords apart, and nothing else of them. */
  #toMark = (password: string | null) =>
    createHmac('sha256', this.#secret)
      .update(password ?? '')
      .digest('base64url')
      .slice(0, 16);

  async #readToken(token: unknown): Promise<PlainRecord> {
    if (typeof token !== 'string') return {};
    try {
      // The clock of the server that made it may be ahead.
      return await verify(token, this.#secret, { alg: 'HS256', iat: false });
    } catch {
      return {};
    }
  }
}
