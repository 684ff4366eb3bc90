import type { Context } from 'hono';
import { isRecord, type PlainRecord } from '../../runner/data/pure/recordPaths';
import { Refusal } from './Refusal';

/** The record that a request carries; none counts as an empty one. */
export async function readBody({ req }: Context): Promise<PlainRecord> {
  const text = await req.text();
  let body: unknown = {};
  try {
    if (text) body = JSON.parse(text);
    // What is nested too deep to be written again fails here.
    JSON.stringify(body);
  } catch {
    body = null;
  }
  if (isRecord(body)) return body;
  throw new Refusal(400, 'The body must be a JSON record.');
}
