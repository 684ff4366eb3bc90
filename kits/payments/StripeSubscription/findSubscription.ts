import type { ApiError, PaymentApi, Result, SavedMethod, Subscription } from '../api';

/** What the back-end knows of the member. */
export interface Found {
  readonly customerId: string | null;
  readonly subscription: Subscription | null;
  readonly savedMethod: SavedMethod | null;
}

const nobody: Found = { customerId: null, subscription: null, savedMethod: null };

/** Brings the failure where nobody could tell. */
export async function findSubscription(
  api: PaymentApi,
  customerId: string | null | undefined,
): Promise<Result<Found>> {
  if (customerId === null) return answered(nobody);
  if (customerId === undefined) {
    // Perhaps the session has ended: the back-end says so.
    const { error } = await api.getStripeKeys();
    return { data: null, error: error ?? { isAnswer: false } };
  }
  const customer = await api.verifyCustomer(customerId);
  if (isUnknown(customer)) return customer;
  if (!customer.data?.success) return answered(nobody);

  const running = await api.getSubscription(customerId);
  if (isUnknown(running)) return running;
  const found = { ...nobody, customerId: customer.data.stripeCustomer ?? null };
  if (!running.data?.success || !running.data.subscription) return answered(found);

  const saved = await api.getSavedPaymentMethod(customerId);
  if (isUnknown(saved)) return saved;
  return answered({
    ...found,
    subscription: running.data.subscription,
    savedMethod: (saved.data?.success && saved.data.paymentMethod) || null,
  });
}

const answered = (data: Found) => ({ data, error: null });

const isUnknown = (result: Result<unknown>): result is { readonly data: null; readonly error: ApiError } =>
  result.error !== null && !result.error.isAnswer;
