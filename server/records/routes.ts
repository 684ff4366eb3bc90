import { Hono, type Context } from 'hono';
import { tables } from '../../app/schema';
import type { PlainRecord } from '../../runner/data/pure/recordPaths';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Env, Service } from '../service';
import { hashPassword } from '../sessions/passwords';
import type { Row } from '../storage/row';
import { checkValues } from './checkValues';
import { findRow } from './findRow';
import { setLink, type Link } from './links';
import { listRecords } from './listRecords';
import { readIncludes, readListQuery } from './listQuery';
import { checkMayChange, checkMayCreate, checkMayDelete, checkMayList, checkMayRead } from './checkRights';
import { Reader } from './reader';
import { removeRecord } from './removeRecord';
import { findMade, getMaker } from './repeatedCreation';
import { getField, isTable } from './schema';

type RecordContext = Context<Env>;

/** The table that the address names; people sign up under "users". */
function getTableId(name: string): string {
  const tableId = name === 'users' ? tables.Users.id : name;
  if (isTable(tableId)) return tableId;
  throw new Refusal(404, `There is no table ${name}.`);
}

const isValidation = ({ req }: Context) => req.query('validateMode') === 'true';

async function hashPasswords(tableId: string, values: PlainRecord): Promise<Row['secrets']> {
  const secrets: Record<string, string> = {};
  for (const [fieldId, value] of Object.entries(values)) {
    if (getField(tableId, fieldId)?.type === 'password') secrets[fieldId] = await hashPassword(String(value));
  }
  return secrets;
}

/** The records of the database service, under its tables' addresses. */
export function recordRoutes({ store }: Service) {
  const readerFor = (c: RecordContext) => new Reader(store, c.get('requester'));

  async function changeLink(c: RecordContext, link: Link, joined: boolean) {
    await store.write(change => setLink(store, change, c.get('requester'), link, joined));
    return c.body(null, 204);
  }

  return new Hono<Env>()
    .get('/:table', c => {
      const tableId = getTableId(c.req.param('table'));
      checkMayList(c.get('requester'), tableId);
      const query = readListQuery(tableId, c.req.query());
      const reader = readerFor(c);
      const rows = listRecords(reader, tableId, query);
      return c.json(rows.map(row => reader.toSent(row, query.includes, query.counts)));
    })
    .get('/:table/:id', c => {
      const tableId = getTableId(c.req.param('table'));
      const row = findRow(store, tableId, Number(c.req.param('id')));
      checkMayRead(c.get('requester'), row);
      return c.json(readerFor(c).toSent(row, readIncludes(tableId, c.req.query('include'))));
    })
    .post('/:table', async c => {
      const tableId = getTableId(c.req.param('table'));
      const values = await readBody(c);
      const check = () => {
        const fields = checkValues(store, tableId, values);
        checkMayCreate(c.get('requester'), tableId, fields);
        return fields;
      };
      const maker = getMaker(c);
      const findEarlier = () => findMade(store, tableId, maker);
      if (!findEarlier()) check();
      if (isValidation(c)) return c.json({});
      const secrets = { ...(await hashPasswords(tableId, values)), ...maker };
      const row = await store.write(
        change => findEarlier() ?? change.create(tableId, { fields: check(), secrets }),
      );
      return c.json(readerFor(c).toSent(row), 201);
    })
    .put('/:table/:id', async c => {
      const tableId = getTableId(c.req.param('table'));
      const values = await readBody(c);
      const check = () => {
        const row = findRow(store, tableId, Number(c.req.param('id')));
        checkMayChange(c.get('requester'), row, values);
        return { row, fields: checkValues(store, tableId, values, row) };
      };
      check();
      if (isValidation(c)) return c.json({});
      const secrets = await hashPasswords(tableId, values);
      const row = await store.write(change => {
        const { row: current, fields } = check();
        return change.update(current, fields, secrets);
      });
      return c.json(readerFor(c).toSent(row));
    })
    .delete('/:table/:id', async c => {
      const tableId = getTableId(c.req.param('table'));
      await store.write(change => {
        // A record that is gone already is what the requester wants.
        const row = store.find(tableId, Number(c.req.param('id')));
        if (!row) return;
        checkMayDelete(c.get('requester'), row);
        removeRecord(store, change, row);
      });
      return c.body(null, 204);
    })
    .post('/:table/:id/:field', async c => {
      const { table, id, field: fieldId } = c.req.param();
      const other = await readBody(c);
      const to = { tableId: getTableId(String(other.tableId)), id: Number(other.id) };
      return changeLink(c, { fieldId, from: { tableId: getTableId(table), id: Number(id) }, to }, true);
    })
    .delete('/:table/:id/:field/:otherTable/:otherId', c => {
      const { table, id, field: fieldId, otherTable, otherId } = c.req.param();
      const from = { tableId: getTableId(table), id: Number(id) };
      return changeLink(
        c,
        { fieldId, from, to: { tableId: getTableId(otherTable), id: Number(otherId) } },
        false,
      );
    });
}
