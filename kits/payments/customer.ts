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

/** Keeps the customer for later visits, on every device. Says whether that was possible. */
export async function keepCustomer(
  { _setUserValue }: Pick<Values, '_setUserValue'>,
  customerId: string | undefined,
): Promise<boolean> {
  try {
    if (customerId) await _setUserValue(KEY, customerId);
    return true;
  } catch (error) {
    console.warn(error);
    return false;
  }
}
