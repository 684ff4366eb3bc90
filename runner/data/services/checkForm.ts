import type { RecordId } from '../../definition/record';
import type { PlainRecord } from '../pure/recordPaths';
import { buildURL } from './databaseAddresses';
import { request } from './request';

interface TypedForm {
  readonly datasourceId: string;
  readonly tableId: string;
  /** The record that the form edits; without one the form makes a new record. */
  readonly id?: RecordId | undefined;
  /** The typed values by field id. */
  readonly values: PlainRecord;
}

/**
 * Lets the service check typed values without writing them. Brings its messages by field id; none when
 * all is fine, nor when it can't be asked: the write itself will tell.
 */
export async function checkForm(
  baseURL: string,
  { values, ...form }: TypedForm,
): Promise<Readonly<Record<string, string>>> {
  const reply = await request({
    datasourceId: form.datasourceId,
    url: buildURL(baseURL, { ...form, validateMode: true }),
    method: form.id === undefined ? 'post' : 'put',
    body: values,
  });
  const messages = !reply.ok && reply.failure.kind === 'refused' ? reply.failure.body : null;
  if (typeof messages !== 'object' || messages === null) return {};
  const texts = Object.entries(messages).map(([field, message]: [string, unknown]) => [
    field,
    typeof message === 'string' ? message : '',
  ]);
  return Object.fromEntries(texts) as Record<string, string>;
}
