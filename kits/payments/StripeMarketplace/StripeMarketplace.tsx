import { useEffect, useState } from 'react';
import type { PropsOf } from '../../shared/manifest';
import { readCustomer } from '../customer';
import { PaymentForm } from '../PaymentForm';
import { withConnectProvider, type WithApi } from '../withProvider';
import type { StripeMarketplace as declaration } from './manifest';

type Props = PropsOf<typeof declaration>;

async function findCustomer({ api, connectedStripeAccountId, ...props }: Props & WithApi) {
  const known = await readCustomer(props);
  const found = known ? (await api.verifyCustomer(known, connectedStripeAccountId)).data : null;
  return (found?.success && found.stripeCustomer) || null;
}

/** Charges an amount once for a connected account; the platform keeps its fee. */
export const StripeMarketplace = withConnectProvider<Props>(props => {
  const { connectedStripeAccountId, platformFee } = props;
  const [customerId, setCustomerId] = useState<string | null>();
  const [first] = useState(props);
  useEffect(() => void findCustomer(first).then(setCustomerId), [first]);

  if (customerId === undefined) return null;
  return (
    <PaymentForm {...props} customerId={customerId} connected={{ connectedStripeAccountId, platformFee }} />
  );
});
