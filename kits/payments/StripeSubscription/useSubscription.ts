import { useEffect, useEffectEvent, useState } from 'react';
import { useRetries } from '../../../ui/useRetries';
import type { PropsOf } from '../../shared/manifest';
import type { NewPayment, Result } from '../api';
import { keepCustomer, readCustomer } from '../customer';
import { confirmIntent } from '../sdk/confirmIntent';
import { usePaymentSdk } from '../sdk/contract';
import { failed, type Answer, type IntentKind } from '../sdk/intents';
import { INCOMPLETE_CARD, type StripeComponentStatus } from '../status';
import type { WithApi } from '../withProvider';
import { findSubscription, type Found } from './findSubscription';
import type { StripeSubscription } from './manifest';

export type SubscriptionProps = PropsOf<typeof StripeSubscription>;

const NOT_LOADED = "Couldn't load the Stripe customer properly. Verify your setup to fix this issue.";
const NOT_KEPT = 'Your subscription could not be saved, so nothing was charged. Please try again.';
const NOT_CREATED = 'An error ocurred while trying to create a new subscription. Contact the Tavren support.';
const NOT_CANCELLED = 'An error ocurred while trying to cancel a subscription. Contact the Tavren support.';

/** The member's subscription, and what can be done with it. */
export function useSubscription(props: SubscriptionProps & WithApi) {
  const { api, priceId, quantity, receiptInfo, submitButton, topScreen } = props;
  const sdk = usePaymentSdk();
  const [status, setStatus] = useState<StripeComponentStatus>({ type: 'IDLE' });
  const [answer, setAnswer] = useState<Result<Found>>();
  const found = answer?.data;
  const fail = (message: string) => setStatus({ type: 'ERROR', message });

  const { tries, onFail } = useRetries();
  const find = useEffectEvent(async () => findSubscription(api, await readCustomer(props)));
  const take = useEffectEvent((next: Result<Found>) => {
    setAnswer(next);
    const { error } = next;
    if (!error) return setStatus({ type: 'IDLE' });
    if (!error.isAnswer) onFail();
    return fail((error.isAnswer ? error.message : error.reason) ?? NOT_LOADED);
  });
  // Nobody waits for it on a covered screen.
  const isWanted = topScreen && !found;
  useEffect(() => {
    if (!isWanted) return undefined;
    let isLeft = false;
    const load = async () => {
      const next = await find();
      if (!isLeft) take(next);
    };
    void load();
    return () => {
      isLeft = true;
    };
  }, [isWanted, tries]);

  const wanted = { priceId, quantity, customerId: found?.customerId ?? null };
  async function confirm(kind: IntentKind, { clientSecret, customerId }: NewPayment): Promise<Answer> {
    // Whoever is charged must find their subscription again, also if the app never hears of the payment.
    if (!(await keepCustomer(props, customerId))) return failed(NOT_KEPT);
    return confirmIntent(sdk, kind, {
      clientSecret,
      savedMethod: null,
      email: receiptInfo?.receiptEmail ?? '',
      ...(kind === 'payment_intent' && { futureUse: 'OffSession' }),
    });
  }

  return {
    status,
    /** Nothing until the back-end has told. */
    found,
    isFinding: !found && !answer?.error?.isAnswer,

    async start(isCardComplete: boolean) {
      if (!isCardComplete) return fail(INCOMPLETE_CARD);
      setStatus({ type: 'LOADING' });
      const receiptEmail = receiptInfo?.receiptEmail;
      const { data, error } = await api.createNewSubscription({ ...wanted, receiptEmail });
      if (error) return fail(error.message ?? NOT_CREATED);
      const { action, customerId } = data;
      if (action !== 'payment_intent' && action !== 'setup_intent') return fail('Invalid payment method');
      const answer = await confirm(action, data);
      if (!answer.ok) return fail(answer.message);
      setStatus({ type: 'SUCCESS', message: 'Your subscription has created been successfully!' });
      const { paymentMethod } = answer.intent;
      if (paymentMethod) void api.setDefaultPaymentMethod(customerId, paymentMethod);
      return submitButton?.onSuccess?.();
    },

    async changeCard(isCardComplete: boolean) {
      if (!isCardComplete) return fail(INCOMPLETE_CARD);
      setStatus({ type: 'LOADING' });
      const { data, error } = await api.updateExistingSubscription(wanted);
      if (error) return fail(error.message ?? NOT_CREATED);
      const answer = await confirm('setup_intent', data);
      if (!answer.ok) return fail(answer.message);
      // Until then, the next bill goes to the old card.
      const changed = await api.setDefaultPaymentMethod(data.customerId, answer.intent.paymentMethod ?? '');
      if (changed.error) return fail(changed.error.message ?? NOT_CREATED);
      setStatus({ type: 'SUCCESS', message: 'Your subscription has updated been successfully!' });
      return submitButton?.onSuccess?.();
    },

    async stop() {
      if (!found?.customerId) return;
      setStatus({ type: 'LOADING' });
      if (!(await api.cancelSubscription(found.customerId))) return fail(NOT_CANCELLED);
      setAnswer({ data: { ...found, subscription: null }, error: null });
      setStatus({ type: 'IDLE' });
    },
  };
}
