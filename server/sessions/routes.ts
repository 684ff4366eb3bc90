import { Hono } from 'hono';
import { tables } from '../../app/schema';
import { toText } from '../../runner/data/bindings/conditions';
import { send } from '../outbox';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Env, Service } from '../service';
import { findAccount } from './accounts';
import { hashPassword, isPassword } from './passwords';
import { isTemporaryPassword, makeTemporaryPassword, noTemporary, toTemporary } from './temporaryPassword';

const { Email, Password } = tables.Users.fields;

/** Logging in, and getting back in without a password. */
export function sessionRoutes({ store, sessions, outbox }: Service) {
  return new Hono<Env>()
    .post('/', async c => {
      const { email, username, password, oauth } = await readBody(c);
      if (oauth) throw new Refusal(403, 'このログイン方法は利用できません。');
      const user = findAccount(store, { email, username });
      const typed = typeof password === 'string' ? password : '';
      // An unknown address takes as long as a wrong password, and so can't be told from it.
      const isOwn = await isPassword(typed, user?.secrets[Password.id]);
      const temporary = !isOwn && user !== undefined && (await isTemporaryPassword(user, typed));
      if (!user || !(isOwn || temporary)) {
        throw new Refusal(401, 'メールアドレスまたはパスワードが正しくありません。');
      }
      return c.json({ token: await sessions.makeToken(user), temporary });
    })
    .post('/external_login', () => {
      throw new Refusal(403, '外部サービスでのログインは利用できません。');
    })
    .post('/forgot_password', async c => {
      const { email, appName } = await readBody(c);
      const user = findAccount(store, { email });
      // Who has an account here is nobody else's business, so the reply is always the same.
      if (!user) return c.json({});
      const password = makeTemporaryPassword();
      const { fields, secrets } = await toTemporary(password);
      await store.write(change => change.update(user, fields, secrets));
      send(outbox, {
        kind: 'mail',
        to: String(user.fields[Email.id]),
        title: `${toText(appName)} 仮パスワードのお知らせ`,
        body: `仮パスワード: ${password}\n24時間以内にこのパスワードでログインし、新しいパスワードを設定してください。`,
      });
      return c.json({});
    })
    .post('/reset_password', async c => {
      const { id, password } = await readBody(c);
      const { user } = c.get('requester');
      if (!user || Number(id) !== user.id) throw new Refusal(403, 'ログインしてください。');
      if (typeof password !== 'string' || !password) throw new Refusal(400, 'パスワードを入力してください。');
      const secrets = { ...noTemporary.secrets, [Password.id]: await hashPassword(password) };
      await store.write(change => change.update(user, noTemporary.fields, secrets));
      return c.json({});
    });
}
