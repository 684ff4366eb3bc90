import type { PaymentSdk } from './contract';
import { failed, type Answer, type Confirmation, type IntentKind } from './intents';

/** In milliseconds, between two questions about a payment that the service is still at work on. */
const WAIT = 2000;

const UNKNOWN = 'We could not find out whether that worked. Please try again: nothing is charged twice.';

/** Has the card confirmed, unless that has happened before: whoever has paid never pays again. */
export async function confirmIntent(
  sdk: PaymentSdk,
  kind: IntentKind,
  confirmation: Confirmation,
): Promise<Answer> {
  const untilDecided = async (asked: Promise<Answer>): Promise<Answer> => {
    const answer = await asked;
    if (!answer.ok || answer.intent.state !== 'processing') return answer;
    await new Promise(resolve => setTimeout(resolve, WAIT));
    return read();
  };
  const read = () => untilDecided(sdk.readIntent(kind, confirmation.clientSecret));

  const before = await read();
  if (!before.ok) return before;
  if (isDone(before)) return { ...before, wasDone: true };
  const answer = await untilDecided(sdk.confirm(kind, confirmation));
  if (isDone(answer)) return answer;
  // The card may have been charged all the same, and only the answer got lost.
  const after = await read();
  if (isDone(after)) return after;
  if (!after.ok) return failed(UNKNOWN);
  return answer.ok ? failed('The payment was not completed. Please try another card.') : answer;
}

const isDone = (answer: Answer) => answer.ok && answer.intent.state === 'succeeded';
