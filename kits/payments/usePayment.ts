import { useMemo, useState } from 'react';
import type { LibraryComponentProps } from '../../runner/definition/kit';
import type { Declaration, OwnPropsOf } from '../shared/manifest';
import type { SavedMethod } from './api';
import { Attempt } from './Attempt';
import { finish } from './customer';
import type { charge } from './declaredProps';
import { confirmIntent } from './sdk/confirmIntent';
import { usePaymentSdk } from './sdk/contract';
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
  const { api, amount, currency, customerId, savedMethod = null, connected } = props;
  const sdk = usePaymentSdk();
  const attempt = useMemo(() => new Attempt(amount, currency), [amount, currency]);
  const [status, setStatus] = useState<StripeComponentStatus>({ type: 'IDLE' });
  const [charged, setCharged] = useState(0);
  const fail = (message: string) => setStatus({ type: 'ERROR', message });

  async function pay(isCardComplete: boolean) {
    if (!isCardComplete) return fail(INCOMPLETE_CARD);
    setStatus({ type: 'LOADING' });
    const { receiptEmail } = props.receiptInfo ?? {};
    const { data, error } = await attempt.begin(onceKey =>
      api.createNewPaymentIntent(
        {
          amount,
          currency,
          customer: customerId,
          paymentMethod: savedMethod?.id ?? null,
          receiptEmail,
          chargeDescriptionText: props.chargeDescription?.chargeDescriptionText,
          ...connected,
        },
        onceKey,
      ),
    );
    if (error) return fail(error.message ?? error.reason ?? NOT_CREATED);
    if (!data.success) {
      const answer = await confirmIntent(sdk, 'payment_intent', {
        clientSecret: data.clientSecret,
        savedMethod: savedMethod && (data.paymentMethod ?? savedMethod.id),
        email: receiptEmail ?? '',
        ...(!connected && { futureUse: 'OnSession' }),
      });
      if (!answer.ok) return fail(answer.message);
      setCharged(answer.intent.amount ?? amount ?? 0);
    } else setCharged(amount ?? 0);
    setStatus({ type: 'SUCCESS', message: 'Successful payment!' });
    return finish(props, data.customerId);
  }

  return { status, charged, pay };
}
