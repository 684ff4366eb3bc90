import { startServer } from './start';

test('starts', async () => {
  const server = await startServer();
  const reply = await fetch(`${server.address}/dev/records/Users`);
  expect(await reply.json()).toHaveLength(8);
  await server.close();
});
