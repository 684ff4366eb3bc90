import type { Dispatch, Rejected } from '../store/dispatch';
import type { Reactions } from '../store/reactions';
import { verifyActionBlocked, type CheckMeta } from './records';
import { pending, rejected } from '../store/asyncEvents';

const PAUSE = 5_000;

/**
 * While the service doesn't say whether navigations are blocked, people can't leave their screen. The check
 * is repeated, so that they can go on once the connection is back.
 */
export function repeatCheck(dispatch: Dispatch): Reactions {
  let next: ReturnType<typeof setTimeout> | undefined;
  return {
    [pending('VERIFY_ACTION_BLOCKED')]: () => clearTimeout(next),
    [rejected('VERIFY_ACTION_BLOCKED')]: ({ payload, meta }: Rejected<CheckMeta>) => {
      if (payload.kind !== 'unanswered') return;
      clearTimeout(next);
      next = setTimeout(() => void dispatch(verifyActionBlocked(meta.baseURL, meta)), PAUSE);
    },
  };
}
