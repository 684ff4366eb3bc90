import { Hono } from 'hono';
import sql from 'sql-template-tag';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Env, Service } from '../service';
import type { Requester } from '../sessions/sessions';
import type { Query } from '../storage/database';

/** The small values that component kits keep for a user, each kit under its own name. */
export const userValues = sql`
  user_id integer not null references "Users" on delete cascade,
  kit text not null,
  key text not null,
  value jsonb not null,
  primary key (user_id, kit, key)`;

/** In characters, for all values of one user. */
const MOST = 100_000;

const getUserId = ({ user }: Requester) => {
  if (user) return user.id;
  throw new Refusal(401, 'ログインしてください。');
};

async function readValues(query: Query, userId: number): Promise<unknown> {
  const [found] = await query<{ values: unknown }>(sql`
    select coalesce(json_object_agg(kit, "values"), '{}') "values"
    from (select kit, json_object_agg(key, value) "values" from server.user_values where user_id = ${userId} group by kit) kits`);
  return found?.values;
}

async function checkTotal(query: Query, userId: number) {
  const [{ total } = { total: 0 }] = await query<{ total: number }>(sql`
    select sum(length(kit) + length(key) + length(value::text))::int total
    from server.user_values where user_id = ${userId}`);
  if (total > MOST) throw new Refusal(413, '保存できる量を超えています。');
}

export function userValueRoutes({ database }: Service) {
  return new Hono<Env>()
    .get('/', async c => c.json(await readValues(database.query, getUserId(c.get('requester')))))
    .put('/:path{.+/.+}', async c => {
      const userId = getUserId(c.get('requester'));
      const { value = null } = await readBody(c);
      const path = c.req.param('path');
      const kit = path.slice(0, path.lastIndexOf('/'));
      const key = path.slice(kit.length + 1);
      const values = await database.write(async query => {
        await query(sql`
          insert into server.user_values values (${userId}, ${kit}, ${key}, ${JSON.stringify(value)})
          on conflict (user_id, kit, key) do update set value = excluded.value`);
        await checkTotal(query, userId);
        return readValues(query, userId);
      });
      return c.json(values);
    });
}
