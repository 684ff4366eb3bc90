import { openTestServer, member } from '../testing/openTestServer';
import { customActionRoutes } from './customActions';

const { call } = openTestServer();

test('a custom action gets its inputs, and its output goes back as it is', async () => {
  const routes = customActionRoutes({ greet: ({ name }) => ({ data: [{ text: `Hello ${String(name)}` }] }) });
  const reply = await routes.request('/greet', {
    method: 'POST',
    body: JSON.stringify({ inputs: { name: '花子' } }),
  });
  expect(await reply.json()).toEqual({ data: [{ text: 'Hello 花子' }] });
});

test('one that the server does not know is refused', async () => {
  expect(await call(member, 'POST custom-actions/constructor', {})).toMatchObject({ status: 404 });
});
