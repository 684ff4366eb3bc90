import type {
  PaymentIntent,
  SetupIntent,
  Stripe,
  StripeCardElement,
  StripeCardElementChangeEvent,
  StripeElements,
  StripeError,
} from '@stripe/stripe-js';
import { loadStripe } from '@stripe/stripe-js/pure';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Waiting } from '../../../ui/lazily';
import { useRetries } from '../../../ui/useRetries';
import { NO_CONNECTION } from '../api';
import { Banner } from '../controls/Banner';
import { cardFieldLook } from './cardFieldLook';
import { SdkContext, type CardFieldProps, type PaymentSdk, type SdkProps } from './contract';
import { failed, type Answer, type Intent } from './intents';

const states: Readonly<Record<string, Intent['state']>> = {
  succeeded: 'succeeded',
  processing: 'processing',
};

interface Found {
  readonly paymentIntent?: PaymentIntent | undefined;
  readonly setupIntent?: SetupIntent | undefined;
  readonly error?: StripeError | undefined;
}

function toAnswer({ paymentIntent, setupIntent, error }: Found): Answer {
  const intent = paymentIntent ?? setupIntent;
  if (!intent) return failed(error?.message);
  const method = intent.payment_method;
  return {
    ok: true,
    intent: {
      state: states[intent.status] ?? 'open',
      amount: paymentIntent?.amount,
      paymentMethod: (typeof method === 'string' ? method : method?.id) ?? undefined,
    },
  };
}

function makeSdk(stripe: Stripe, elements: StripeElements): PaymentSdk {
  const field = elements.create('card', {
    hidePostalCode: true,
    style: { base: { color: cardFieldLook.textColor, fontSize: '16px' } },
  });
  return {
    CardField: ({ onChange }) => <CardField field={field} onChange={onChange} />,
    readIntent: async (kind, clientSecret) =>
      toAnswer(
        await (kind === 'setup_intent'
          ? stripe.retrieveSetupIntent(clientSecret)
          : stripe.retrievePaymentIntent(clientSecret)),
      ),
    async confirm(kind, { clientSecret, savedMethod, email, futureUse }) {
      const method = savedMethod ?? { card: field, billing_details: email ? { email } : {} };
      if (kind === 'setup_intent') {
        return toAnswer(await stripe.confirmCardSetup(clientSecret, { payment_method: method }));
      }
      return toAnswer(
        await stripe.confirmCardPayment(clientSecret, {
          payment_method: method,
          ...(futureUse && { setup_future_usage: futureUse === 'OnSession' ? 'on_session' : 'off_session' }),
        }),
      );
    },
  };
}

/** The number is typed into a frame of the service's own; it never reaches this page. */
function CardField({ field, onChange }: CardFieldProps & { readonly field: StripeCardElement }) {
  const place = useRef<View>(null);
  useEffect(() => {
    field.mount(place.current as unknown as HTMLElement);
    return () => field.unmount();
  }, [field]);
  useEffect(() => {
    const report = ({ brand, complete }: StripeCardElementChangeEvent) =>
      onChange({ brand, complete, last4: null });
    field.on('change', report);
    return () => void field.off('change', report);
  }, [field, onChange]);
  return <View ref={place} style={styles.field} />;
}

async function load({ publishableKey, connectedAccount }: SdkProps): Promise<PaymentSdk> {
  const stripe = await loadStripe(
    publishableKey,
    connectedAccount ? { stripeAccount: connectedAccount } : undefined,
  );
  if (!stripe) throw new Error('The payment service needs a browser.');
  return makeSdk(stripe, stripe.elements());
}

/** The payment service's own code, which the browser gets from the service when a payment page opens. */
export function ServiceSdk(props: SdkProps) {
  /** Null while it can't be had. */
  const [sdk, setSdk] = useState<PaymentSdk | null>();
  const { tries, onFail } = useRetries();
  const bring = useEffectEvent(() =>
    load(props).then(setSdk, () => {
      setSdk(null);
      onFail();
    }),
  );
  useEffect(() => void bring(), [tries]);

  if (sdk) return <SdkContext value={sdk}>{props.children}</SdkContext>;
  return sdk === null ? <Banner type="error" text={NO_CONNECTION} /> : <Waiting />;
}

const styles = StyleSheet.create({
  field: {
    height: 50,
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: cardFieldLook.backgroundColor,
  },
});
