import type { AppDefinition } from '../../definition/app';
import { initializeStore } from '../appStore';
import { logout } from '../store/auth';
import { testDevice } from '../testing/device';
import { sessionTokenOf } from '../testing/sessionTokenOf';
import { startService, type Answer } from '../testing/startService';
import { getSessionToken } from './tokenCache';
import { getUserValue, oauth, setUserValue } from './userValues';

const app: AppDefinition = {
  id: 'a',
  name: 'Salon',
  datasources: { d1: { type: 'mavet-backend', auth: { table: 't_1' }, tables: {} } },
  components: {},
  launchComponentId: 's',
  libraryComponentManifests: {},
};

test('a kit signs the member in, then keeps values of its own for the member', async () => {
  let answer: Answer = { status: 403, body: 'Unknown token' };
  const service = await startService(({ url }) => (url === '/devices' ? {} : answer));
  const error = jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  const store = initializeStore(testDevice());
  const { baseURL } = service;
  const context = {
    getApp: () => app,
    getBaseURL: () => baseURL,
    getNotificationsURL: () => baseURL,
    getDeviceId: () => 'phone',
    isPreviewer: false,
  };
  const signIn = () => store.dispatch(oauth({ token: 'from-elsewhere' }, context));
  const readValue = () => getUserValue(app, baseURL, '@tavren/stripe-kit', 'stripeCustomerId');
  const writeValue = () => setUserValue(app, baseURL, '@tavren/stripe-kit', 'stripeCustomerId', 'c1');

  expect(await readValue()).toBeNull();
  expect(await writeValue()).toMatchObject({ ok: true, data: { '@tavren/stripe-kit': {} } });
  expect(service.asked).toEqual([]);

  expect(await signIn()).toBeUndefined();
  expect(error).toHaveBeenCalledTimes(1);
  answer = { status: 201, body: { token: sessionTokenOf(7) } };
  expect(await signIn()).toBe(-1);
  answer = { body: { token: sessionTokenOf(7), retcode: 'welcome' } };
  expect(await signIn()).toBe('welcome');
  expect(getSessionToken(app)).toBe(sessionTokenOf(7));

  answer = { body: { '@tavren/stripe-kit': { stripeCustomerId: 'c1' } } };
  await writeValue();
  expect(service.asked.at(-1)).toMatchObject({
    method: 'PUT',
    url: '/values/@tavren/stripe-kit/stripeCustomerId',
    token: `Bearer ${sessionTokenOf(7)}`,
    body: { value: 'c1' },
  });
  expect(await readValue()).toBe('c1');
  answer = { status: 500 };
  expect(await readValue()).toBeNull();

  store.dispatch(logout(['d1']));
  service.stop();
});
