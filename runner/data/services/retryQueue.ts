import type { RecordId } from '../../definition/record';
import { isUnanswered, type Reply } from '../pure/reply';
import { getPayload } from '../pure/tokenPayload';
import { requiresValidation, type DeleteMeta, type UpdateMeta } from '../store/data';
import type { Dispatch, Fulfilled, Rejected } from '../store/dispatch';
import type { Reactions } from '../store/reactions';
import { LOGOUT } from '../store/privateTypes';
import { repeatDelete, sendUpdate } from './records';
import { getSessionToken } from './tokenCache';
import { fulfilled, pending, rejected } from '../store/asyncEvents';

const firstPause = 5_000;
const longestPause = 60_000;

type Write =
  | { readonly type: 'UPDATE_OBJECT'; readonly meta: UpdateMeta }
  | { readonly type: 'DELETE_OBJECT'; readonly meta: DeleteMeta };

/** A write and whose it is. */
type WaitingWrite = Write & { readonly member: RecordId | undefined };

/**
 * Sends updates and deletes that got no reply again, in their order, until the service answers.
 * They are forgotten at log-out, and nobody sends what another member wrote.
 */
export function retryQueue(dispatch: Dispatch): Reactions {
  let waiting: readonly WaitingWrite[] = [];
  let isRunning = false;
  let pause = firstPause;
  const underWay = new Set<UpdateMeta>();

  const queue = (write: Write) => {
    waiting = [...waiting, { ...write, member: currentMember(write) }];
    if (!isRunning) sendLater();
  };

  const sendLater = () => {
    isRunning = true;
    setTimeout(() => void sendWaiting(), pause);
    pause = Math.min(pause * 2, longestPause);
  };

  async function sendWaiting() {
    for (let write = waiting[0]; write; write = waiting[0]) {
      const { meta } = write;
      // A newer change of the record must not be overtaken by this one.
      if ([...underWay].some(other => isSameRecord(other, meta))) return sendLater();
      const reply = currentMember(write) === write.member ? await send(write) : null;
      if (reply && isUnanswered(reply)) return sendLater();
      const isStillWanted = waiting.includes(write);
      waiting = waiting.filter(other => other !== write);
      if (reply && isStillWanted) dispatch(toEvent(write, reply));
    }
    isRunning = false;
    pause = firstPause;
  }

  return {
    [pending('UPDATE_OBJECT')]: ({ meta }: { meta: UpdateMeta }) => void underWay.add(meta),
    [rejected('UPDATE_OBJECT')]: ({ payload, meta }: Rejected<UpdateMeta>) => {
      underWay.delete(meta);
      if (payload.kind !== 'unanswered' || requiresValidation(meta)) return;
      console.log('QUEUEING UPDATE...', meta.tableId, meta.objectId);
      queue({ type: 'UPDATE_OBJECT', meta });
    },
    [fulfilled('UPDATE_OBJECT')]: ({ meta }: Fulfilled<UpdateMeta>) => {
      underWay.delete(meta);
      waiting = waiting.flatMap(write => replaceBy(write, meta));
    },
    [rejected('DELETE_OBJECT')]: ({ payload, meta }: Rejected<DeleteMeta>) => {
      if (payload.kind === 'unanswered') queue({ type: 'DELETE_OBJECT', meta });
    },
    [fulfilled('DELETE_OBJECT')]: ({ meta }: Fulfilled<DeleteMeta>) => {
      waiting = waiting.filter(write => !isSameRecord(write.meta, meta));
    },
    [LOGOUT]: () => {
      waiting = [];
      underWay.clear();
    },
  };
}

const currentMember = ({ meta }: Write) => getPayload(getSessionToken(meta.datasourceId))?.userId;

const isSameRecord = (a: DeleteMeta, b: DeleteMeta) =>
  a.datasourceId === b.datasourceId && a.tableId === b.tableId && a.objectId === b.objectId;

const send = ({ type, meta }: Write): Promise<Reply> =>
  type === 'UPDATE_OBJECT' ? sendUpdate(meta) : repeatDelete(meta);

const toEvent = ({ type, meta }: Write, reply: Reply) =>
  reply.ok
    ? { type: fulfilled(type), payload: reply.data, meta }
    : { type: rejected(type), payload: reply.failure, meta };

/** What is left of a waiting write once a later one has reached the service. */
function replaceBy(write: WaitingWrite, later: UpdateMeta): WaitingWrite[] {
  if (write.type !== 'UPDATE_OBJECT' || !isSameRecord(write.meta, later)) return [write];
  if (write.meta.updatedAt >= later.updatedAt) return [write];
  const left = Object.entries(write.meta.object).filter(([field]) => !Object.hasOwn(later.object, field));
  return left.length ? [{ ...write, meta: { ...write.meta, object: Object.fromEntries(left) } }] : [];
}
