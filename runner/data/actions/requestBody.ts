import type { FieldAssignment } from '../../definition/action';
import { isEmpty } from '../bindings/conditions';
import { searchForSource } from '../bindings/findSources';
import { isRecord, toDeep, type PlainRecord } from '../pure/recordPaths';

/** The values of fields as the service stores them: what is empty or false goes as null. */
export const createRequestObject = (fields: PlainRecord = {}): PlainRecord =>
  toDeep(Object.fromEntries(Object.entries(fields).map(([fieldId, value]) => [fieldId, toSent(value)])));

/** The fields that the clock fills. */
export const getTimedFields = (fields: readonly FieldAssignment[]): readonly string[] =>
  fields.filter(({ source }) => searchForSource(source, 'dateTime')).map(({ fieldId }) => fieldId);

function toSent(value: unknown): unknown {
  if (isRecord(value)) {
    return Object.fromEntries(Object.entries(value).filter(([, member]) => !isBase64EncodedFile(member)));
  }
  return value === false || (isEmpty(value) && !Array.isArray(value)) ? null : value;
}

/** Tells the content of a file from texts that merely look like it, such as names and addresses. */
export const isBase64EncodedFile = (value: unknown): value is string =>
  typeof value === 'string' &&
  (/^data:[^,]*;base64,/.test(value) || (value.length > 1000 && /^[A-Za-z\d+/]+=*$/.test(value)));
