import type { CreateMeta } from '../store/data';
import type { Rejected } from '../store/dispatch';
import type { Reactions } from '../store/reactions';

const says = (line: string) => () => console.log(line);

const writeFailed = ({ payload }: Rejected<unknown>) => {
  if (payload.kind === 'refused') console.log('FAILED WITH RESPONSE:', payload.status, payload.body);
};

/** What the console tells of requests: how they ended, never what was sent. */
export const consoleLines: Reactions = {
  AUTHENTICATE_PENDING: says('------------------> REQUEST STARTED..........'),
  AUTHENTICATE_REJECTED: says('----------------> LOGIN FAILED .....................'),
  CREATE_OBJECT_REJECTED: ({ payload, meta }: Rejected<CreateMeta>) => console.log('ERROR', payload, meta),
  UPDATE_OBJECT_REJECTED: writeFailed,
  DELETE_OBJECT_REJECTED: writeFailed,
  CREATE_ASSOCIATION_FULFILLED: says('---------------> CREATED ASSOCIATION'),
  CREATE_ASSOCIATION_REJECTED: says('---------------> FAILED TO CREATE ASSOCIATION'),
  DELETE_ASSOCIATION_FULFILLED: says('---------------> DELETED ASSOCIATION'),
  DELETE_ASSOCIATION_REJECTED: says('---------------> FAILED TO DELETE ASSOCIATION'),
};
