import type { RunnerContext } from '../context/runnerContext';
import { isUnanswered, type Reply } from '../data/pure/reply';
import { restDuring } from '../data/store/resting';
import { getCurrentToast, removeToast, showToast } from '../data/store/toasts';
import { getLocalizedText } from '../messages/getLocalizedText';
import { perhapsDoneMessages, stillUnderWayMessages } from '../messages/otherMessages';

/**
 * Follows what must be confirmed on its way. The screen rests meanwhile; if that takes long, people may leave, and read
 * that it may have happened all the same.
 */
export async function attend(
  sending: Promise<Reply>,
  { getStore, screenKey }: Pick<RunnerContext, 'getStore' | 'screenKey'>,
): Promise<void> {
  const { dispatch, getState } = getStore();
  const { body: stillUnderWay } = getLocalizedText(stillUnderWayMessages);
  const hasEnded = await dispatch(restDuring(sending, screenKey));
  if (!hasEnded) dispatch(showToast(stillUnderWay));
  const reply = await sending;
  if (isUnanswered(reply)) dispatch(showToast(getLocalizedText(perhapsDoneMessages).body));
  else if (reply.ok && getCurrentToast(getState())?.body === stillUnderWay) dispatch(removeToast());
}
