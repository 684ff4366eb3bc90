import { datasourceId, tables } from '../../app/schema';
import type { Fault } from '../dev/faults';
import { isTableName } from '../dev/namedRecords';
import type { Outbox } from '../outbox';
import { DEFAULT_PASSWORD } from '../openService';
import { getField, type TableName } from '../records/schema';

type Named = Readonly<Record<string, unknown>> & { readonly id: number };

const database = `/db/databases/${datasourceId}`;
export const sessionsPath = `${database}/sessions`;

export const fieldId = (table: TableName, name: string): string =>
  (tables[table].fields as Record<string, { id: string }>)[name]?.id ?? name;

/**
 * Calls a server as the app does, in the salon's own words: "PUT クーポン/カット20%OFF" changes the record
 * that bears this text, "DELETE クーポン/カット20%OFF/当選ユーザー/Users/member@example.com" parts two.
 * Fields go and come under their names, related records as "Users/member@example.com".
 */
export function testCalls(address: string) {
  const tokens = new Map<string, string>();

  async function request(method: string, path: string, body?: unknown, token?: string, onceKey?: string) {
    const reply = await fetch(address + path, {
      method,
      headers: {
        ...(token && { Authorization: `Bearer ${token}` }),
        ...(onceKey && { 'Idempotency-Key': onceKey }),
      },
      ...(body !== undefined && { body: typeof body === 'string' ? body : JSON.stringify(body) }),
    });
    const text = await reply.text();
    const isJson = reply.headers.get('Content-Type')?.startsWith('application/json');
    return {
      status: reply.status,
      body: (isJson ? JSON.parse(text) : text) as unknown,
      headers: reply.headers,
    };
  }

  async function develop(method: string, path: string, body?: unknown): Promise<unknown> {
    const reply = await request(method, `/dev/${path}`, body);
    if (reply.status < 300) return reply.body;
    throw new Error(`${method} /dev/${path} was refused: ${reply.status} ${String(reply.body)}`);
  }

  /** The stored records of a table. */
  const records = async (table: TableName) =>
    (await develop('GET', `records/${encodeURIComponent(table)}`)) as Named[];

  async function findId(table: TableName, text: string): Promise<number> {
    const found = (await records(table)).find(record => Object.values(record).includes(text));
    return found?.id ?? Number(text);
  }

  async function toPath(words: string): Promise<string> {
    if (words.startsWith('/')) return words;
    const [path = '', query] = words.split('?');
    const [table = '', record, field, otherTable, other] = path.split('/');
    if (!isTableName(table)) return `${database}/${path}`;
    const parts: (string | number)[] = [tables[table].id];
    if (record) parts.push(await findId(table, record));
    if (field) parts.push(fieldId(table, field));
    if (otherTable && isTableName(otherTable)) {
      parts.push(tables[otherTable].id, await findId(otherTable, other ?? ''));
    }
    return `${database}/tables/${parts.join('/')}${query ? `?${query}` : ''}`;
  }

  async function toValue(value: unknown): Promise<unknown> {
    const [table = '', ...record] = typeof value === 'string' ? value.split('/') : [];
    return record.length && isTableName(table) ? findId(table, record.join('/')) : value;
  }

  async function toSent(table: string, values: unknown): Promise<unknown> {
    if (typeof values !== 'object' || values === null || !isTableName(table)) return values;
    const sent = Object.entries(values).map(async ([name, value]) => [
      fieldId(table, name),
      await toValue(value),
    ]);
    return Object.fromEntries(await Promise.all(sent));
  }

  async function logIn(email: string): Promise<string> {
    const { body } = await request('POST', sessionsPath, { email, password: DEFAULT_PASSWORD });
    return (body as { token: string }).token;
  }

  /** Who asks is told by the e-mail address; nobody is a visitor. */
  async function call(who: string | null, what: string, values?: unknown, onceKey?: string) {
    if (who && !tokens.has(who)) tokens.set(who, await logIn(who));
    const [method = '', words = ''] = what.split(/ (.*)/);
    const body = await toSent(words.split(/[/?]/)[0] ?? '', values);
    const reply = await request(method, await toPath(words), body, tokens.get(who ?? ''), onceKey);
    return { ...reply, body: withNames(reply.body) };
  }

  return {
    call,
    logIn,
    request,
    records,
    /** Brings fresh demo data. */
    reset: () => develop('POST', 'reset'),
    /** The next matching requests, or so many, are refused; status 0 stands for no reply at all. */
    refuse: (fault: Pick<Fault, 'path'> & Partial<Fault>) => develop('POST', 'faults', fault),
    /** Push messages, mails and payments that left the server, newest last, as soon as there are so many. */
    async outbox(count = 0): Promise<Outbox> {
      for (;;) {
        const sent = (await develop('GET', 'outbox')) as Outbox;
        if (sent.length >= count) return sent;
      }
    },
  };
}

/** The same with the names of fields in the place of their ids. */
function withNames(body: unknown): unknown {
  if (Array.isArray(body)) return body.map(withNames);
  if (typeof body !== 'object' || body === null) return body;
  const tableId = (body as { _meta?: { tableId: string } })._meta?.tableId ?? '';
  return Object.fromEntries(
    Object.entries(body).map(([id, value]) => [getField(tableId, id)?.name ?? id, withNames(value)]),
  );
}
