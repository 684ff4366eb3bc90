import { createUuid } from '../../runner/device/createUuid';
import type { NewPayment, Payment, PaymentApi, Result } from './api';
import type { CardState } from './sdk/contract';

/** What was paid. */
interface Receipt {
  /** In the smallest unit of the currency. */
  readonly amount: number;
  /** As far as it is known. */
  readonly card: CardState;
  /** To be called once the member has seen it: who buys the same again then pays again. */
  readonly onSeen: () => void;
}

/** By member and by what is bought: whoever has left the form in between goes on with theirs. */
const purchases = new Map<string, Purchase>();

/** Another card, customer or receipt address doesn't make it another payment. */
function toKey(member: string | null, payment: Payment): string {
  const { amount, currency, chargeDescriptionText, connectedStripeAccountId, platformFee } = payment;
  return JSON.stringify([
    member,
    amount,
    currency,
    chargeDescriptionText,
    connectedStripeAccountId,
    platformFee,
  ]);
}

/** One payment, however often it is tried: it is asked for only once. */
export class Purchase {
  #onceKey = createUuid();
  #begun: NewPayment | undefined;
  receipt: Receipt | undefined;

  private constructor(readonly forget: () => void) {}

  static find = (member: string | null, payment: Payment) => purchases.get(toKey(member, payment));

  static findOrStart(member: string | null, payment: Payment): Purchase {
    const key = toKey(member, payment);
    const purchase = purchases.get(key) ?? new Purchase(() => purchases.delete(key));
    purchases.set(key, purchase);
    return purchase;
  }

  async begin(api: PaymentApi, payment: Payment): Promise<Result<NewPayment>> {
    if (this.#begun) return { data: this.#begun, error: null };
    const result = await api.createNewPaymentIntent(payment, this.#onceKey);
    // The next try may be made with another card.
    if (result.data) this.#begun = { ...result.data, paymentMethod: null };
    else if (result.error.isAnswer) this.#onceKey = createUuid();
    return result;
  }
}
