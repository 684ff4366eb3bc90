import { Hono } from 'hono';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Service } from '../service';
import { removeUploads } from '../services/writeUpload';
import type { Faults } from './faults';
import { readNamedRecords, isTableName } from './namedRecords';
import { isFromThisMachine } from './thisMachine';

/** What development and tests may do to a demo. */
export function devRoutes(
  { database, outbox = [], uploadFolder }: Service,
  faults: Faults,
  reset: () => Promise<void>,
) {
  return new Hono()
    .use(async (c, next) => {
      if (!isFromThisMachine(c)) throw new Refusal(403, 'These calls are only for this machine.');
      await next();
    })
    .post('/reset', async c => {
      await reset();
      await removeUploads(uploadFolder);
      outbox.length = 0;
      faults.length = 0;
      return c.body(null, 204);
    })
    .get('/records/:table', async c => {
      const name = c.req.param('table');
      if (!isTableName(name)) throw new Refusal(404, `There is no table ${name}.`);
      return c.json(await readNamedRecords(database.query, name));
    })
    .get('/outbox', c => c.json(outbox))
    .post('/faults', async c => {
      const { method, path, times = 1, status = 500, body } = await readBody(c);
      if (typeof path !== 'string' || !path) throw new Refusal(400, '"path" is missing.');
      faults.push({
        ...(typeof method === 'string' && { method }),
        path,
        times: Number(times),
        status: Number(status),
        body,
      });
      return c.body(null, 204);
    });
}
