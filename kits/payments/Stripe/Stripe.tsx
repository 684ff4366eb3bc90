import { useEffect, useState } from 'react';
import type { PropsOf } from '../../shared/manifest';
import type { SavedMethod } from '../api';
import { readCustomer } from '../customer';
import { PaymentForm } from '../PaymentForm';
import { withStripeProvider, type WithApi } from '../withProvider';
import type { Stripe as declaration } from './manifest';

type Props = PropsOf<typeof declaration>;

interface Payer {
  readonly customerId: string | null;
  readonly savedMethod: SavedMethod | null;
}

async function findPayer({ api, ...props }: Props & WithApi): Promise<Payer> {
  const known = await readCustomer(props);
  const customer = known ? (await api.verifyCustomer(known)).data : null;
  if (!known || !customer?.success) return { customerId: null, savedMethod: null };
  const saved = (await api.getSavedPaymentMethod(known)).data;
  return {
    customerId: customer.stripeCustomer ?? null,
    savedMethod: (saved?.success && saved.paymentMethod) || null,
  };
}

/** Charges an amount once, with the member's saved card if there is one. */
export const Stripe = withStripeProvider<Props>(props => {
  const [payer, setPayer] = useState<Payer | null>(null);
  const [first] = useState(props);
  useEffect(() => void findPayer(first).then(setPayer), [first]);

  if (!payer) return null;
  return <PaymentForm {...props} {...payer} onChangeCard={() => setPayer({ ...payer, savedMethod: null })} />;
});
