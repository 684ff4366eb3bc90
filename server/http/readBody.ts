import type { Context } from 'hono';
import { isRecord, type PlainRecord } from '../../runner/data/pure/recordPaths';
import { Refusal } from './Refusal';

/** The record that a request carries; none counts as an empty one. */
export async function readBody({ req }: Context): Promise<PlainRecord> {
  const text = await req.text();
  let body: unknown = {};
  try {
    // Handed over one by one, values that are nested too deep for the database fail here.
    if (text) body = JSON.parse(text, (_, value: unknown) => value);
  } catch {
    body = null;
  }
  if (isRecord(body)) return body;
  throw new Refusal(400, 'The body must be a JSON record.');
}
