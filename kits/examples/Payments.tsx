/*
 * Signs in to the local server once, when the group is first shown, and then draws four payment
 * components with that session. They share the token and a small store of values. An account that
 * comes out of StripeConnect is kept in state and handed to StripeMarketplace, so the order on the
 * page is also the order in which to try them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { datasourceId } from '../../app/schema';
import { services } from '../../app/settings';
import { Stripe } from '../payments/Stripe/manifest';
import { StripeConnect } from '../payments/StripeConnect/manifest';
import { StripeMarketplace } from '../payments/StripeMarketplace/manifest';
import { StripeSubscription } from '../payments/StripeSubscription/manifest';
import { Example } from './Example';
import { act } from './records';

const email = 'member@example.com';

/** The session of a demo account on the local server; nothing where that has none. */
async function logIn(): Promise<string | undefined> {
  const reply = await fetch(`${services.database}/databases/${datasourceId}/sessions`, {
    method: 'POST',
    body: JSON.stringify({ email, password: 'ostrel-demo' }),
  });
  return ((await reply.json()) as { readonly token?: string }).token;
}

/**
 * Stands outside the component, so what is stored outlasts an unmount and is the same for all four
 * examples. It is gone after a reload.
 */
const values = new Map<string, unknown>();

const form = {
  baseURL: services.payments,
  receiptInfo: { receiptEmail: email },
  submitButton: { onSuccess: act },
};
/**
 * For the two examples with an amount of their own; the subscription takes `form` and a priceId
 * instead.
 */
const charge = { ...form, amount: 999, currency: 'usd' };

/** Somebody has to pay: these are signed in as a member of the demo data. */
export function Payments() {
  const [authToken, setToken] = useState<string>();
  const [account, setAccount] = useState<string>();
  useEffect(() => {
    // A server that can't be reached, or a reply that isn't JSON, leaves the token undefined, so
    // the notice below stays.
    logIn().then(setToken, () => undefined);
  }, []);

  // Also on show while the login is still under way. Nothing below is drawn without a token.
  if (!authToken) return <Text style={styles.inset}>Payments need the local server with its demo data.</Text>;
  // Laid over the runner props, where authToken is null and the two functions keep nothing.
  const member = {
    authToken,
    _getUserValue: async (key: string) => values.get(key),
    _setUserValue: async (key: string, value: unknown) => values.set(key, value),
  };
  return (
    <View style={styles.inset}>
      <Example
        of={Stripe}
        title="4242 4242 4242 4242 pays"
        member={member}
        props={{ ...charge, chargeDescription: { chargeDescriptionText: 'Hair oil' } }}
      />
      <Example
        of={StripeConnect}
        title="for the next one"
        member={member}
        props={{
          baseURL: services.payments,
          connectedStripeAccount: {
            value: account,
            // Setting the account draws Payments again, and only then does StripeMarketplace get a
            // connectedStripeAccountId; until then the prop is left out altogether.
            onChange: async id => {
              setAccount(id);
              return true;
            },
          },
        }}
      />
      <Example
        of={StripeMarketplace}
        title="waits for an account"
        member={member}
        props={{ ...charge, platformFee: 100, ...(account && { connectedStripeAccountId: account }) }}
      />
      <Example
        of={StripeSubscription}
        title="without a price that the server knows"
        member={member}
        props={{ ...form, priceId: 'price_none' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  inset: { gap: 24, paddingHorizontal: 16 },
});
