import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { showPage } from '../demo/pages/showPage';
import type { Connections } from './connections';

const from = '決済サービス';

/** Stands for the payment service's own page. It carries no session: the namespace in its address is the key. */
export const connectPage = (connections: Connections) =>
  new Hono()
    .use('/:namespace', async (c, next) => {
      if (!connections.isOpen(c.req.param('namespace'))) return c.notFound();
      return next();
    })
    .get('/:namespace', c => {
      connections.begin(c.req.param('namespace'));
      return c.html(
        showPage({
          from,
          title: 'アカウントを接続する',
          text: 'Ostrelがこのアカウントで支払いを受け取れるようにします。',
          body: html`<form method="post" class="card">
            <button name="answer" value="connect">接続する</button>
            <button name="answer" value="refuse">キャンセル</button>
          </form>`,
        }),
      );
    })
    .post('/:namespace', async c => {
      const { answer } = await c.req.parseBody();
      const isConnected = answer === 'connect';
      connections.tell(
        c.req.param('namespace'),
        isConnected
          ? { type: 'stripe', success: true, stripeAccountId: `acct_${randomBytes(8).toString('hex')}` }
          : { type: 'stripe', success: false, error: 'アカウントは接続されませんでした。' },
      );
      const title = isConnected ? '接続しました' : 'キャンセルしました';
      return c.html(showPage({ from, title, text: 'アプリに戻ってください。' }));
    });
