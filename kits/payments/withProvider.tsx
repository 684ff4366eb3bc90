import { useEffect, useMemo, useState, type ComponentType } from 'react';
import { View } from 'react-native';
import type { LibraryComponentProps } from '../../runner/definition/kit';
import type { Declaration, OwnPropsOf } from '../shared/manifest';
import { paymentApi, type PaymentApi } from './api';
import { Banner } from './controls/Banner';
import { CardButton } from './controls/CardButton';
import { EmptyCardInput } from './controls/CardInput';
import { CardLabel } from './controls/CardLabel';
import { FontOfWords } from './controls/Words';
import type { cardForm } from './declaredProps';
import { SdkProvider } from './sdk/SdkProvider';

type CardFormProps = OwnPropsOf<Declaration<typeof cardForm>> &
  LibraryComponentProps & { readonly connectedStripeAccountId?: string | undefined };

/** What a card form gets beside the props of its component. */
export interface WithApi {
  readonly api: PaymentApi;
}

const NO_KEY = "Couldn't load the public Stripe publishable key. Verify your Stripe setup.";

const provide =
  (readKey: (api: PaymentApi) => Promise<string | undefined | null>, needsAccount: boolean) =>
  <Props extends CardFormProps>(Form: ComponentType<Props & WithApi>) =>
    function Provided(props: Props) {
      const { baseURL, appId, authToken, testMode, connectedStripeAccountId } = props;
      const testModePrivateKey = (testMode?.enabled && testMode.testModePrivateKey) || null;
      const api = useMemo(
        () => paymentApi({ baseURL, appId, authToken, testModePrivateKey }),
        [baseURL, appId, authToken, testModePrivateKey],
      );
      // The key is read once, as the form is placed.
      const [first] = useState({ api, testMode });
      const [key, setKey] = useState(testMode?.enabled ? testMode.testModePublishableKey : undefined);
      const [hasFailed, setFailed] = useState(false);
      useEffect(() => {
        if (first.testMode?.enabled) return;
        void readKey(first.api).then(found => (found === null ? setFailed(true) : setKey(found)));
      }, [first]);

      return (
        <FontOfWords value={props._fonts.body}>
          {key && (connectedStripeAccountId || !needsAccount) ? (
            <SdkProvider
              // Another member has another customer, and another account gets other payments.
              key={`${authToken} ${connectedStripeAccountId}`}
              publishableKey={key}
              connectedAccount={connectedStripeAccountId}
              api={api}
            >
              <Form {...props} api={api} />
            </SdkProvider>
          ) : (
            <View>
              {hasFailed && <Banner type="error" text={NO_KEY} />}
              <StripeDummy {...props} />
            </View>
          )}
        </FontOfWords>
      );
    };

/** Puts the payment SDK around a card form, as soon as there is a key for it. */
export const withStripeProvider = provide(async api => {
  const { data, error } = await api.getStripeKeys();
  return error ? null : data.stripePublishableKey;
}, false);

/** The same for payments to a connected account. */
export const withConnectProvider = provide(async api => {
  const { data, error } = await api.getStripeConnectKeys();
  return error ? null : data.connectPublishableKey;
}, true);

/** How a card form looks before it can be used. */
const StripeDummy = ({ submitButton = {} }: Pick<CardFormProps, 'submitButton'>) => (
  <>
    <CardLabel>Credit or debit card</CardLabel>
    <EmptyCardInput />
    <CardButton
      title={submitButton.submitButtonLabel || 'PAY NOW'}
      backgroundColor={submitButton.backgroundColor}
      color={submitButton.color}
      disabled
    />
  </>
);
