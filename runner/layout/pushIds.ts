import type { RecordId } from '../definition/record';

/** Names one drawn instance of an object: the object itself, or its copy in a list's row. */
export const getPushId = (objectId: string, rowPushId?: string): string =>
  rowPushId === undefined ? objectId : `${rowPushId}.${objectId}`;

export const getRowPushId = (listPushId: string, recordId: RecordId): string => `${listPushId} - ${recordId}`;
