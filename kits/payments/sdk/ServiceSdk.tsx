import {
  CardField,
  confirmPayment,
  confirmSetupIntent,
  PaymentIntent,
  retrievePaymentIntent,
  retrieveSetupIntent,
  StripeProvider,
  type SetupIntent,
  type StripeError,
} from '@stripe/stripe-react-native';
import { cardFieldLook } from './cardFieldLook';
import { SdkContext, type CardFieldProps, type PaymentSdk, type SdkProps } from './contract';
import { failed, type Answer, type Intent } from './intents';

const states: { readonly [Status in PaymentIntent.Status]?: Intent['state'] } = {
  [PaymentIntent.Status.Succeeded]: 'succeeded',
  [PaymentIntent.Status.Processing]: 'processing',
};

interface Found {
  readonly paymentIntent?: PaymentIntent.Result | undefined;
  readonly setupIntent?: SetupIntent.Result | undefined;
  readonly error?: StripeError<string> | undefined;
}

function toAnswer({ paymentIntent, setupIntent, error }: Found): Answer {
  const intent = paymentIntent ?? setupIntent;
  if (!intent) return failed(error?.localizedMessage || error?.message);
  return {
    ok: true,
    intent: {
      state: states[intent.status as PaymentIntent.Status] ?? 'open',
      amount: paymentIntent?.amount,
      paymentMethod: intent.paymentMethod?.id,
    },
  };
}

const sdk: PaymentSdk = {
  CardField: ({ onChange }: CardFieldProps) => (
    <CardField
      postalCodeEnabled={false}
      placeholders={{ number: 'Card Number' }}
      cardStyle={cardFieldLook}
      style={{ height: 50 }}
      onCardChange={({ brand, complete, last4 }) => onChange({ brand, complete, last4 })}
    />
  ),
  readIntent: async (kind, clientSecret) =>
    toAnswer(
      await (kind === 'setup_intent'
        ? retrieveSetupIntent(clientSecret)
        : retrievePaymentIntent(clientSecret)),
    ),
  async confirm(kind, { clientSecret, savedMethod, email, futureUse }) {
    const params = {
      paymentMethodType: 'Card',
      paymentMethodData: savedMethod
        ? { paymentMethodId: savedMethod }
        : { billingDetails: { email, phone: '', name: '' } },
    } as const;
    if (kind === 'setup_intent') return toAnswer(await confirmSetupIntent(clientSecret, params));
    return toAnswer(
      await confirmPayment(clientSecret, params, futureUse ? { setupFutureUsage: futureUse } : {}),
    );
  },
};

/** The payment service's SDK for phones. The card's number stays in its native field. */
export const ServiceSdk = ({ publishableKey, connectedAccount, children }: SdkProps) => (
  <StripeProvider
    publishableKey={publishableKey}
    {...(connectedAccount && { stripeAccountId: connectedAccount })}
  >
    <SdkContext value={sdk}>{children}</SdkContext>
  </StripeProvider>
);
