import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { runnerProps } from '../../examples/runnerProps';
import { paymentApi } from '../api';
import { usePaymentSdk, type CardState, type PaymentSdk } from './contract';
import { ServiceSdk } from './ServiceSdk.web';

const mockLoad = jest.fn();
jest.mock('@stripe/stripe-js/pure', () => ({ loadStripe: (...given: unknown[]) => mockLoad(...given) }));

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** The service's card field, as far as it can be told from outside. */
const field = {
  mount: jest.fn(),
  unmount: jest.fn(),
  on: jest.fn<void, [string, (change: Partial<CardState>) => void]>(),
  off: jest.fn(),
};
const service = { confirmCardPayment: jest.fn(), elements: () => ({ create: () => field }) };

test('the service in the browser is asked for until it comes, and charges what is typed into its card field', async () => {
  jest.useFakeTimers();
  mockLoad.mockRejectedValueOnce(new Error('no line')).mockResolvedValue(service);
  let sdk: PaymentSdk | undefined;
  const onChange = jest.fn();
  const Form = () => {
    sdk = usePaymentSdk();
    return <sdk.CardField onChange={onChange} />;
  };
  await act(async () =>
    createRoot(document.body.appendChild(document.createElement('div'))).render(
      <ServiceSdk publishableKey="pk_live_1" api={paymentApi(runnerProps)}>
        <Form />
      </ServiceSdk>,
    ),
  );
  expect(document.body.textContent).toBe('The connection to Stripe is temporarily unavailable.');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.useRealTimers();
  expect(mockLoad.mock.calls).toEqual(Array(2).fill(['pk_live_1', undefined]));
  expect(field.mount.mock.lastCall?.[0]).toBeInstanceOf(HTMLElement);
  field.on.mock.lastCall?.[1]({ brand: 'visa', complete: true });
  expect(onChange).toHaveBeenCalledWith({ brand: 'visa', complete: true, last4: null });

  const intent = { status: 'succeeded', amount: 980, payment_method: 'pm_1' };
  service.confirmCardPayment.mockResolvedValue({ paymentIntent: intent });
  const asked = { clientSecret: 'secret', savedMethod: null, email: 'member@example.com' };
  expect(await sdk?.confirm('payment_intent', { ...asked, futureUse: 'OffSession' })).toEqual({
    ok: true,
    intent: { state: 'succeeded', amount: 980, paymentMethod: 'pm_1' },
  });
  expect(service.confirmCardPayment).toHaveBeenCalledWith('secret', {
    payment_method: { card: field, billing_details: { email: 'member@example.com' } },
    setup_future_usage: 'off_session',
  });
});
