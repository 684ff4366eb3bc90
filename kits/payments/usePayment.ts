import { useEffect, useState } from 'react';
import type { LibraryComponentProps } from '../../runner/definition/kit';
import type { Declaration, OwnPropsOf } from '../shared/manifest';
import type { SavedMethod } from './api';
import { Purchase } from './Purchase';
import { noCard } from './card';
import { keepCustomer } from './customer';
import type { charge } from './declaredProps';
import { confirmIntent } from './sdk/confirmIntent';
import { usePaymentSdk, type CardState } from './sdk/contract';
import { INCOMPLETE_CARD, type StripeComponentStatus } from './status';
import type { WithApi } from './withProvider';

export interface PaymentProps extends OwnPropsOf<Declaration<typeof charge>>, LibraryComponentProps, WithApi {
  readonly customerId: string | null;
  readonly savedMethod?: SavedMethod | null;
  /** For payments to somebody else's account. */
  readonly connected?: {
    readonly connectedStripeAccountId: string | undefined;
    readonly platformFee: number | undefined;
  };
}

const NOT_CREATED = 'An error ocurred while trying to create a new payment. Contact Tavren support.';

/** Charges the amount, and tells what the payment is at. */
export function usePayment(props: PaymentProps) {
  const { api, authToken, topScreen, amount, currency, customerId, savedMethod = null, connected } = props;
  const { receiptEmail } = props.receiptInfo ?? {};
  const payment = {
    amount,
    currency,
    customer: customerId,
    paymentMethod: savedMethod?.id ?? null,
    receiptEmail,
    chargeDescriptionText: props.chargeDescription?.chargeDescriptionText,
    ...connected,
  };
  const sdk = usePaymentSdk();
  const [status, setStatus] = useState<StripeComponentStatus>({ type: 'IDLE' });
  const fail = (message: string) => setStatus({ type: 'ERROR', message });

  // Whoever left the form before the answer came learns now that it is paid.
  const [receipt, setReceipt] = useState(() => Purchase.find(authToken, payment)?.receipt);
  useEffect(() => {
    if (topScreen) receipt?.onSeen();
  }, [receipt, topScreen]);

  async function pay(card: CardState) {
    if (!card.complete) return fail(INCOMPLETE_CARD);
    setStatus({ type: 'LOADING' });
    const purchase = Purchase.findOrStart(authToken, payment);
    const { data, error } = await purchase.begin(api, payment);
    if (error) return fail(error.message ?? error.reason ?? NOT_CREATED);
    let paid = { amount: amount ?? 0, card };
    if (!data.success) {
      const answer = await confirmIntent(sdk, 'payment_intent', {
        clientSecret: data.clientSecret,
        savedMethod: savedMethod && (data.paymentMethod ?? savedMethod.id),
        email: receiptEmail ?? '',
        ...(!connected && { futureUse: 'OnSession' }),
      });
      if (!answer.ok) return fail(answer.message);
      paid = { amount: answer.intent.amount ?? paid.amount, card: answer.wasDone ? noCard : card };
    }
    const isNew = !purchase.receipt;
    purchase.receipt ??= { ...paid, onSeen: purchase.forget };
    setReceipt(purchase.receipt);
    // The form that was left may have gone on already.
    if (!isNew) return undefined;
    // It is paid all the same where the customer isn't kept.
    await keepCustomer(props, data.customerId);
    return props.submitButton?.onSuccess?.();
  }

  return { status, receipt, pay };
}
