import type { PaymentApi, Result, SavedMethod, Subscription } from '../api';

/** What the back-end knows of the member. */
export interface Found {
  readonly customerId: string | null;
  readonly subscription: Subscription | null;
  readonly savedMethod: SavedMethod | null;
}

const nobody: Found = { customerId: null, subscription: null, savedMethod: null };

/** Nothing where nobody could tell. */
export async function findSubscription(
  api: PaymentApi,
  customerId: string | null | undefined,
): Promise<Found | undefined> {
  if (!customerId) return customerId === null ? nobody : undefined;
  const customer = await api.verifyCustomer(customerId);
  if (isUnknown(customer)) return undefined;
  if (!customer.data?.success) return nobody;

  const running = await api.getSubscription(customerId);
  if (isUnknown(running)) return undefined;
  const found = { ...nobody, customerId: customer.data.stripeCustomer ?? null };
  if (!running.data?.success || !running.data.subscription) return found;

  const saved = await api.getSavedPaymentMethod(customerId);
  if (isUnknown(saved)) return undefined;
  return {
    ...found,
    subscription: running.data.subscription,
    savedMethod: (saved.data?.success && saved.data.paymentMethod) || null,
  };
}

const isUnknown = ({ error }: Result<unknown>) => error !== null && !error.isAnswer;
