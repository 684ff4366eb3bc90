import { sign, verify } from 'hono/jwt';
import { tables } from '../../app/schema';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';

/** Who asks: a member, or a visitor without a session. */
export interface Requester {
  readonly user: Row | undefined;
  readonly isAdministrator: boolean;
}

/** Session tokens. Only this server's own are believed, and only while their user exists. */
export class Sessions {
  readonly #store: Store;
  readonly #secret: string;

  constructor(store: Store, secret: string) {
    this.#store = store;
    this.#secret = secret;
  }

  makeToken = (user: Row) => sign({ userId: user.id }, this.#secret);

  async findRequester(token: unknown): Promise<Requester> {
    const userId = await this.#readToken(token);
    const user = this.#store.find(tables.Users.id, userId);
    return { user, isAdministrator: user?.fields[tables.Users.fields.管理者.id] === true };
  }

  async #readToken(token: unknown): Promise<unknown> {
    if (typeof token !== 'string') return undefined;
    try {
      return (await verify(token, this.#secret, 'HS256')).userId;
    } catch {
      return undefined;
    }
  }
}
