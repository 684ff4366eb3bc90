import { Hono } from 'hono';
import { isRecord, type PlainRecord } from '../../runner/data/pure/recordPaths';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Env, Service } from '../service';
import type { Requester } from '../sessions/sessions';

/** A table of the server's own: one record for each user who has values. */
const TABLE = 'userValues';

const getUserId = ({ user }: Requester) => {
  if (user) return user.id;
  throw new Refusal(401, 'ログインしてください。');
};

/** The small values that component kits keep for a user, each kit under its own name. */
export function userValueRoutes({ store }: Service) {
  const findOf = (userId: number) => store.findBy(TABLE, 'userId', userId);
  const valuesOf = (userId: number): PlainRecord => {
    const values = findOf(userId)?.fields.values;
    return isRecord(values) ? values : {};
  };

  return new Hono<Env>()
    .get('/', c => c.json(valuesOf(getUserId(c.get('requester')))))
    .put('/:path{.+/.+}', async c => {
      const userId = getUserId(c.get('requester'));
      const { value = null } = await readBody(c);
      const path = c.req.param('path');
      const library = path.slice(0, path.lastIndexOf('/'));
      const key = path.slice(library.length + 1);
      await store.write(change => {
        const values = valuesOf(userId);
        const inLibrary = isRecord(values[library]) ? values[library] : {};
        const fields = { userId, values: { ...values, [library]: { ...inLibrary, [key]: value } } };
        const row = findOf(userId);
        return row ? change.update(row, fields) : change.create(TABLE, { fields });
      });
      return c.json(valuesOf(userId));
    });
}
