/*
 * Serves the trips of the example app over HTTP: listing, reading, saving and deleting records,
 * and uploading and fetching files. Each call of exampleService makes its own trips and uploads,
 * which its handlers share and which end with the process. Handlers refuse by throwing a Refusal.
 * Lists are filtered first, then sorted, then cut to the wanted range.
 */
import { randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { decodeColumnFilter, getEntryTest } from '../../runner/data/bindings/columnFilter';
import { sortItems } from '../../runner/data/bindings/sorting';
import type { FileValue, StoredRecord } from '../../runner/definition/record';
import { datasourceId, tables } from '../../runner/examples/tables';
import { limitBody } from '../http/limitBody';
import { readBody } from '../http/readBody';
import { LONGEST_REQUEST } from '../http/readToTheEnd';
import { Refusal } from '../http/Refusal';
import { deviceLocationRoutes } from '../services/deviceLocation';
import { makeTrips } from './trips';

const types = new Map<string, string>(Object.values(tables.Trips.fields).map(({ id, kind }) => [id, kind]));
const secrets = Object.values(tables.Trips.fields).filter(({ kind }) => kind === 'password');

/** What the runner's own example app needs of the platform. All of it lies in memory, and anybody may change it. */
export function exampleService() {
  const trips = makeTrips();
  const uploads = new Map<string, Buffer<ArrayBuffer>>();
  const address = `/databases/${datasourceId}/tables/${tables.Trips.id}`;

  const find = (c: Context): StoredRecord => {
    // The map's keys are numbers and the path gives text. Text that is no number becomes NaN,
    // finds nothing and ends in the 404.
    const trip = trips.get(Number(c.req.param('id')));
    if (!trip) throw new Refusal(404, 'There is no such trip.');
    return trip;
  };
  const save = async (c: Context, before: StoredRecord) => {
    const values = await readBody(c);
    // The form only asks whether the values are fine.
    if (c.req.query('validateMode')) return c.json({});
    // Fields that the request leaves out keep their earlier values; for a new trip there is only
    // the id to start from.
    const told = { ...before, ...values };
    // Passwords are removed before both storing and answering, so a sent one is neither kept nor
    // echoed.
    for (const { id } of secrets) delete told[id];
    trips.set(Number(before.id), told);
    return c.json(told);
  };
  const keep = async (c: Context) => {
    const { filename, data } = await readBody(c);
    const content = Buffer.from(String(data), 'base64');
    // The random part keeps two uploads with the same file name apart.
    const url = `${randomUUID()}-${String(filename)}`;
    uploads.set(url, content);
    return c.json({ url, filename: String(filename), size: content.length } satisfies FileValue, 201);
  };
  const send = (c: Context) => {
    const name = c.req.param('name') ?? '';
    const content = uploads.get(name) ?? (name.startsWith('ticket-') ? `Ticket for ${name}` : undefined);
    // An uploaded file of zero bytes still passes, because an empty Buffer is truthy.
    if (!content) throw new Refusal(404, 'There is no such file.');
    // Whatever was uploaded never runs in the app's name.
    c.header('Content-Security-Policy', "default-src 'none'; sandbox");
    // Keeps the browser from guessing a type from the bytes.
    c.header('X-Content-Type-Options', 'nosniff');
    return c.body(content);
  };

  return new Hono()
    .use(limitBody(LONGEST_REQUEST))
    .get(address, c => c.json(listTrips([...trips.values()], c.req.query())))
    .get(`${address}/:id`, c => c.json(find(c)))
    .post(address, c => save(c, { id: trips.size + 1 }))
    .put(`${address}/:id`, c => save(c, find(c)))
    .delete(`${address}/:id`, c => {
      trips.delete(Number(find(c).id));
      return c.body(null, 204);
    })
    .get(`/databases/${datasourceId}/verify-action`, c => c.json({}))
    .post('/uploads/:kind{images|files}', keep)
    .get('/images/demo/:name', c => c.redirect(`/images/demo/${c.req.param('name')}`))
    .get('/:kind{images|files}/:name', send)
    .route('/device-location', deviceLocationRoutes);
}

/** The records that the query asks for, as the platform's own service answers it. */
function listTrips(trips: readonly StoredRecord[], query: Record<string, string>): readonly StoredRecord[] {
  const { column_filter = '', sort = '', offset = '0', limit } = query;
  // Without a usable filter there are no groups, and the list stays whole.
  const groups = decodeColumnFilter(column_filter) ?? [];
  // Entries within a group must all hold, and one matching group is enough: [[a, b], [c]] means (a
  // and b) or c.
  const tests = groups.map(group =>
    group.map(entry => {
      const fieldId = typeof entry.field === 'string' ? entry.field : entry.field.id;
      // The field's kind decides how values are compared, with text for unknown fields. The cast
      // only satisfies the compiler; the real kind is passed on.
      const test = getEntryTest(entry, (types.get(fieldId) ?? 'text') as 'text');
      return (trip: StoredRecord) => test(trip[fieldId]);
    }),
  );
  const found = tests.length
    ? trips.filter(trip => tests.some(group => group.every(test => test(trip))))
    : trips;
  // A leading minus turns the order round: "-name" sorts by name, descending.
  const direction = sort.startsWith('-') ? 'desc' : 'asc';
  const sorted = sort ? sortItems(found, { type: 'text', fieldId: sort.replace('-', ''), direction }) : found;
  const start = Number(offset);
  // Offset 20 with limit 10 gives positions 20 to 29. The limit is still text here, so "0" counts
  // as given and yields an empty list, while a missing one runs to the end.
  return sorted.slice(start, limit ? start + Number(limit) : undefined);
}
