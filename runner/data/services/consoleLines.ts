import type { CreateMeta } from '../store/data';
import type { Rejected } from '../store/dispatch';
import type { Reactions } from '../store/reactions';
import { fulfilled, pending, rejected } from '../store/asyncEvents';

const says = (line: string) => () => console.log(line);

const writeFailed = ({ payload }: Rejected<unknown>) => {
  if (payload.kind === 'refused') console.log('FAILED WITH RESPONSE:', payload.status, payload.body);
};

/** What the console says about requests: how they ended, never what was sent. */
export const consoleLines: Reactions = {
  [pending('AUTHENTICATE')]: says('------------------> REQUEST STARTED..........'),
  [rejected('AUTHENTICATE')]: says('----------------> LOGIN FAILED .....................'),
  [rejected('CREATE_OBJECT')]: ({ payload, meta }: Rejected<CreateMeta>) =>
    console.log('ERROR', payload, { datasourceId: meta.datasourceId, tableId: meta.tableId }),
  [rejected('SEND_PUSH')]: ({ payload }: Rejected<unknown>) =>
    console.error('ERROR SENDING NOTIFICATION:', payload),
  [rejected('UPDATE_OBJECT')]: writeFailed,
  [rejected('DELETE_OBJECT')]: writeFailed,
  [fulfilled('CREATE_ASSOCIATION')]: says('---------------> CREATED ASSOCIATION'),
  [rejected('CREATE_ASSOCIATION')]: says('---------------> FAILED TO CREATE ASSOCIATION'),
  [fulfilled('DELETE_ASSOCIATION')]: says('---------------> DELETED ASSOCIATION'),
  [rejected('DELETE_ASSOCIATION')]: says('---------------> FAILED TO DELETE ASSOCIATION'),
};
