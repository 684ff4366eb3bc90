import { Hono, type Context } from 'hono';
import sql from 'sql-template-tag';
import { readBody } from '../http/readBody';
import { toText } from '../../runner/data/bindings/conditions';
import { send } from '../outbox';
import { getMaker } from '../records/getMaker';
import type { Env, Service } from '../service';
import { knowRequester } from '../sessions/knowRequester';
import type { Query } from '../storage/database';
import { confirmIntent } from './confirm';
import { connectPage } from './connectPage';
import { createIntent, findConfirmedCard, findIntent, type Intent } from './intents';
import { findPayer, getPayer, setCard, type Card, type Payer } from './payers';
import { readCharge } from './readCharge';
import { refuse } from './refuse';
import { endSubscriptions, findSubscription, startSubscription } from './subscriptions';

/** No real service knows it. */
const PUBLISHABLE_KEY = 'pk_demo_server';

const nothing = { success: false };

const tellIntent = ({ charge, card }: Intent) => ({
  state: card ? 'succeeded' : 'open',
  amount: charge?.amount,
  paymentMethod: card?.id,
});

const tellMethod = ({ id, brand, last4, expiryMonth, expiryYear }: Card) => ({
  id,
  card: { brand, last4, exp_month: expiryMonth, exp_year: expiryYear },
});

const tellStart = ({ customer }: Payer, { clientSecret }: Intent) => ({ clientSecret, customerId: customer });

/** Nobody else gets as far as the routes. */
const memberOf = (c: Context<Env>) => c.get('requester').user!.id;

/** The payment back-end in small, for signed-in members, and the service behind it. No money moves. */
export function paymentRoutes({ database, sessions, outbox, connections }: Service) {
  const { query } = database;

  /** Payments of one member take turns: they would wait for one another's records. */
  const write = <Result>(c: Context<Env>, work: (query: Query) => Promise<Result>) =>
    database.write(async query => {
      await query(sql`select from "Users" where id = ${memberOf(c)} for no key update`);
      return work(query);
    });

  const signedIn = new Hono<Env>()
    .use(knowRequester(sessions))
    .use(async (c, next) => {
      if (!c.get('requester').user) refuse(401, 'ログインしてください。');
      await next();
    })
    .get('/stripe/status/connect/:app', c => c.json({ connectPublishableKey: PUBLISHABLE_KEY }))
    .get('/stripe/status/:app', c => c.json({ stripePublishableKey: PUBLISHABLE_KEY }))

    .get('/customers/:customer/app/:app', async c => {
      const payer = await findPayer(query, memberOf(c));
      if (payer?.customer !== c.req.param('customer')) return c.json(nothing);
      return c.json({ success: true, stripeCustomer: payer.customer });
    })
    .get('/payments/methods/:app/customers/:customer', async c => {
      const payer = await findPayer(query, memberOf(c));
      if (payer?.customer !== c.req.param('customer') || !payer.card) return c.json(nothing);
      return c.json({ success: true, paymentMethod: tellMethod(payer.card) });
    })
    .post('/payments/methods/customers/default', async c => {
      const { paymentMethodId } = await readBody(c);
      await write(c, async query => {
        const card = await findConfirmedCard(query, memberOf(c), paymentMethodId);
        if (!card) refuse(404, 'このカードは使えません。');
        await setCard(query, memberOf(c), card);
      });
      return c.json({ success: true });
    })

    .post('/payments/intents', async c => {
      const body = await readBody(c);
      const charge = readCharge(body);
      const { payer, intent } = await write(c, async query => ({
        payer: await getPayer(query, memberOf(c)),
        intent: await createIntent(query, memberOf(c), charge, getMaker(c)),
      }));
      const isSaved = payer.card !== null && payer.card.id === body.paymentMethod;
      return c.json({
        clientSecret: intent.clientSecret,
        customerId: payer.customer,
        ...(isSaved && { paymentMethod: payer.card?.id }),
      });
    })

    .get('/payments/subscriptions/:app/customers/:customer', async c => {
      const payer = await findPayer(query, memberOf(c));
      const subscription = await findSubscription(query, memberOf(c));
      if (payer?.customer !== c.req.param('customer') || !subscription) return c.json(nothing);
      return c.json({ success: true, subscription });
    })
    .post('/payments/subscriptions', async c => {
      const { priceId, quantity, receiptEmail } = await readBody(c);
      const wanted = { priceId, quantity, receiptTo: toText(receiptEmail) };
      const { payer, intent } = await write(c, async query => ({
        payer: await getPayer(query, memberOf(c)),
        intent: await startSubscription(query, memberOf(c), wanted),
      }));
      return c.json({
        action: intent.charge ? 'payment_intent' : 'setup_intent',
        ...tellStart(payer, intent),
      });
    })
    .put('/payments/subscriptions', async c => {
      if (!(await findSubscription(query, memberOf(c)))) refuse(404, '続いている申し込みがありません。');
      const { payer, intent } = await write(c, async query => ({
        payer: await getPayer(query, memberOf(c)),
        intent: await createIntent(query, memberOf(c), null),
      }));
      return c.json(tellStart(payer, intent));
    })
    .delete('/payments/subscriptions/:app/customers/:customer', async c => {
      const payer = await findPayer(query, memberOf(c));
      if (payer?.customer !== c.req.param('customer')) refuse(404, '申し込みが見つかりませんでした。');
      await write(c, query => endSubscriptions(query, memberOf(c)));
      return c.json({ success: true });
    })

    .get('/customer-redirect-uri/:namespace{[0-9a-f-]{36}}/:app', c => {
      const namespace = c.req.param('namespace');
      connections.open(namespace);
      return c.json({ redirectUrl: `${new URL(c.req.url).origin}/payments/connect/${namespace}` });
    })

    .post('/stand-in/intents', async c => {
      const { clientSecret } = await readBody(c);
      const intent = await findIntent(query, memberOf(c), clientSecret);
      if (!intent) refuse(404, 'この支払いは見つかりませんでした。');
      return c.json(tellIntent(intent));
    })
    .post('/stand-in/confirmations', async c => {
      const body = await readBody(c);
      const confirmed = await write(c, query => confirmIntent(query, memberOf(c), body));
      if (!confirmed) return c.json({ state: 'asks' });
      const { intent, isNew } = confirmed;
      if (isNew && intent.charge) send(outbox, { kind: 'payment', by: memberOf(c), ...intent.charge });
      return c.json(tellIntent(intent));
    });

  return new Hono().route('/connect', connectPage(connections)).route('/', signedIn);
}
