import { toText } from '../../runner/data/bindings/conditions';
import type { PlainRecord } from '../../runner/data/pure/recordPaths';
import type { Charge } from './intents';
import { refuse } from './refuse';

const isAmount = (value: unknown): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value > 0 && value < 100_000_000;

/** What a one-off payment charges, as the app asks for it. */
export function readCharge(body: PlainRecord): Charge {
  const { amount, currency, platformFee: fee, connectedStripeAccountId: account } = body;
  if (!isAmount(amount) || typeof currency !== 'string' || !/^[a-z]{3}$/i.test(currency)) {
    refuse(400, 'この金額は支払えません。');
  }
  const charge = {
    amount,
    currency: currency.toLowerCase(),
    receiptTo: toText(body.receiptEmail),
    description: toText(body.chargeDescriptionText),
  };
  if (account === undefined || account === null) return charge;
  if (typeof account !== 'string' || !account.startsWith('acct_')) {
    refuse(400, '受け取る側のアカウントが見つかりません。');
  }
  if (fee === undefined || fee === null) return { ...charge, account };
  if (!isAmount(fee) || fee > amount) refuse(400, '手数料が正しくありません。');
  return { ...charge, account, fee };
}
