import type { LibraryComponentProps } from '../../runner/definition/kit';

const KEY = 'stripeCustomerId';

type Values = Pick<LibraryComponentProps, '_getUserValue' | '_setUserValue' | 'authToken'>;

/** The member's customer at the payment service; null where none is kept, nothing where nobody could tell. */
export async function readCustomer({
  _getUserValue,
  authToken,
}: Omit<Values, '_setUserValue'>): Promise<string | null | undefined> {
  const id = await _getUserValue(KEY);
  if (id === null && authToken) return undefined;
  return typeof id === 'string' && id ? id : null;
}

interface Finishing extends Pick<Values, '_setUserValue'> {
  readonly submitButton?: { readonly onSuccess?: (() => Promise<void>) | undefined } | undefined;
}

/** Keeps the customer for the next visit, then lets the app go on. */
export async function finish({ _setUserValue, submitButton }: Finishing, customerId: string | undefined) {
  try {
    if (customerId) await _setUserValue(KEY, customerId);
  } catch (error) {
    // It is paid all the same, and the back-end knows the customer by the member.
    console.warn(error);
  }
  await submitButton?.onSuccess?.();
}
