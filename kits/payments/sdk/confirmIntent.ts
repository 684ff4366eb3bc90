import type { PaymentSdk } from './contract';
import { failed, type Answer, type Confirmation, type IntentKind } from './intents';

/** In milliseconds, between two questions about a payment that the service is still at work on. */
const WAIT = 2000;

/** Has the card confirmed, unless that has happened before: whoever has paid never pays again. */
export async function confirmIntent(
  sdk: PaymentSdk,
  kind: IntentKind,
  confirmation: Confirmation,
): Promise<Answer> {
  const settled = async (asked: Promise<Answer>): Promise<Answer> => {
    const answer = await asked;
    if (!answer.ok || answer.intent.state !== 'processing') return answer;
    await new Promise(resolve => setTimeout(resolve, WAIT));
    return settled(sdk.readIntent(kind, confirmation.clientSecret));
  };

  const before = await settled(sdk.readIntent(kind, confirmation.clientSecret));
  if (!before.ok || before.intent.state === 'succeeded') return before;
  const answer = await settled(sdk.confirm(kind, confirmation));
  if (!answer.ok || answer.intent.state === 'succeeded') return answer;
  return failed('The payment was not completed. Please try another card.');
}
