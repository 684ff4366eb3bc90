import { render } from '@testing-library/react-native';
import { runnerProps } from '../../examples/runnerProps';
import { paymentApi } from '../api';
import { usePaymentSdk, type PaymentSdk } from './contract';
import { ServiceSdk } from './ServiceSdk';

const mockService = {
  initStripe: jest.fn(),
  retrievePaymentIntent: jest.fn(),
  retrieveSetupIntent: jest.fn(),
  confirmPayment: jest.fn(),
  confirmSetupIntent: jest.fn(),
};
jest.mock('@stripe/stripe-react-native', () => ({
  ...Object.fromEntries(
    ['retrievePaymentIntent', 'retrieveSetupIntent', 'confirmPayment', 'confirmSetupIntent'].map(name => [
      name,
      (...given: unknown[]) => (mockService as Record<string, jest.Mock>)[name]!(...given),
    ]),
  ),
  PaymentIntent: { Status: { Succeeded: 'Succeeded', Processing: 'Processing' } },
  CardField: 'CardField',
  StripeProvider: ({ children, ...account }: { readonly children: unknown }) => {
    mockService.initStripe(account);
    return children;
  },
}));

function openSdk(): PaymentSdk {
  let sdk: PaymentSdk | undefined;
  const Form = () => {
    sdk = usePaymentSdk();
    return null;
  };
  render(
    <ServiceSdk publishableKey="pk_live_1" connectedAccount="acct_1" api={paymentApi(runnerProps)}>
      <Form />
    </ServiceSdk>,
  );
  return sdk!;
}

const asked = { clientSecret: 'secret', savedMethod: null, email: 'member@example.com' };
const typed = { billingDetails: { email: 'member@example.com', phone: '', name: '' } };

test('the service on the phone confirms cards, and its answers are told in our words', async () => {
  const sdk = openSdk();
  expect(mockService.initStripe).toHaveBeenCalledWith({
    publishableKey: 'pk_live_1',
    stripeAccountId: 'acct_1',
  });

  const paid = { status: 'Succeeded', amount: 980, paymentMethod: { id: 'pm_1' } };
  mockService.confirmPayment.mockResolvedValue({ paymentIntent: paid });
  expect(await sdk.confirm('payment_intent', { ...asked, futureUse: 'OffSession' })).toEqual({
    ok: true,
    intent: { state: 'succeeded', amount: 980, paymentMethod: 'pm_1' },
  });
  expect(mockService.confirmPayment.mock.lastCall).toEqual([
    'secret',
    { paymentMethodType: 'Card', paymentMethodData: typed },
    { setupFutureUsage: 'OffSession' },
  ]);
  await sdk.confirm('payment_intent', { ...asked, savedMethod: 'pm_1' });
  expect(mockService.confirmPayment.mock.lastCall?.[1]).toMatchObject({
    paymentMethodData: { paymentMethodId: 'pm_1' },
  });

  const refusal = { message: 'declined', localizedMessage: 'カードが拒否されました。' };
  mockService.confirmSetupIntent.mockResolvedValue({ error: refusal });
  expect(await sdk.confirm('setup_intent', asked)).toEqual({ ok: false, message: refusal.localizedMessage });

  mockService.retrieveSetupIntent.mockResolvedValue({ setupIntent: { status: 'RequiresPaymentMethod' } });
  expect(await sdk.readIntent('setup_intent', 'secret')).toMatchObject({ intent: { state: 'open' } });
  mockService.retrievePaymentIntent.mockResolvedValue({ paymentIntent: { status: 'Processing' } });
  expect(await sdk.readIntent('payment_intent', 'secret')).toMatchObject({ intent: { state: 'processing' } });
});
