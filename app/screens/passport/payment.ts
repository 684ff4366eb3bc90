import {
  adding,
  back,
  button,
  customAction,
  image,
  label,
  layers,
  navigate,
  resultOf,
  routeRecord,
  screen,
  section,
  stop,
  stripeSubscription,
  update,
  when,
} from '../../../authoring';
import { me, メンバーズパスポート } from '../../schema';
import { passportSubscription } from '../../settings';
import { titleBar } from '../shared/bars';
import { heading } from '../shared/heading';
import { passportTabs } from './passportTabs';

const plan = routeRecord(メンバーズパスポート);
const subscriptionId = resultOf('findSubscription', 'data.0.id');

const joinPlan = [
  update(plan, { 会員: adding(me) }),
  customAction('findSubscription', { email: me.Email }),
  when(subscriptionId.isFilled, update(me, { サブスクID: subscriptionId })),
];

/** The app may have been closed between the payment and what follows it. */
const joinAfterwards = [
  when(me['Stripe Subscriptions'].count.is(0), stop),
  when(me.メンバーズパスポートs.count.isAbove(0), stop),
  joinPlan,
];

const { priceId, publishableKey } = passportSubscription;

export default screen('  19', { background: '@primary', onVisit: joinAfterwards }, () => [
  titleBar('カード情報の入力'),
  heading('選択中のプラン'),
  layers([
    image(plan['New Property'], { height: 144, borderRadius: 8, backgroundColor: '#f5f2ec' }),
    button('変更する', back, {
      type: 'outlined',
      width: 100,
      align: 'right',
      side: 12,
      styles: { text: { fontWeight: '700' } },
    }),
  ]),
  label(plan.Name, { fontWeight: '700' }),
  heading('カード情報の入力', 24),
  section(
    [
      label('クレジットカード番号を入力してください', { textAlignment: 'center' }),
      stripeSubscription({
        priceId,
        quantity: 1,
        testMode: { enabled: true, testModePublishableKey: publishableKey, testModePrivateKey: '' },
        receiptInfo: { receiptEmail: me.Email },
        submitButton: {
          submitButtonLabel: '支払いを完了する',
          backgroundColor: '@secondary',
          color: '@primary',
          onSuccess: [joinPlan, navigate('16')],
        },
      }),
      button('キャンセル', back, { type: 'outlined' }),
    ],
    { backgroundColor: '@primary', shadow: true, borderRadius: 8, gap: 16 },
  ),
  passportTabs,
]);
