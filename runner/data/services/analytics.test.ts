import { Dimensions } from 'react-native';
import type { ActionItem } from '../../definition/action';
import { initializeStore } from '../appStore';
import { setAuthToken } from '../store/auth';
import { testDevice } from '../testing/device';
import { fetchRequest } from '../testing/fetchRequest';
import { app, screenWith } from '../testing/salon';
import { sessionTokenOf } from '../testing/sessionTokenOf';
import { startService } from '../testing/startService';
import { until } from '../testing/until';
import { initAnalytics, logEvent } from './analytics';
import { fetch } from './records';

let service: Awaited<ReturnType<typeof startService>>;

beforeEach(async () => {
  service = await startService(() => ({
    body: { id: 7, name: '花子', email: 'hanako@example.com', c_x: 1 },
  }));
  initAnalytics(service.baseURL);
});

afterEach(() => service.stop());

const reported = async (count: number) => {
  await until(() => service.asked.filter(({ method }) => method === 'POST').length === count);
  return service.asked.filter(({ method }) => method === 'POST').map(({ url, body }) => ({ url, body }));
};

const goTo = (target: string): ActionItem => ({ id: 'a', actionType: 'navigate', options: { target } });

test('an event tells which screen led where, on what device', async () => {
  const store = initializeStore(testDevice());
  store.dispatch(setAuthToken('d', sessionTokenOf(7)));
  const runner = {
    getApp: () => ({ ...app, components: { coupons: { ...screenWith({}), name: ' クーポン' } } }),
    getComponent: () => screenWith({}),
    appVersion: '1',
    disableAnalytics: false,
  };
  const actions = [goTo('coupons'), goTo('navigation.back')];
  for (const [index, width] of [767, 768, 1024, 1025].entries()) {
    Dimensions.set({ window: { width, height: 844, scale: 1, fontScale: 1 } });
    store.dispatch(logEvent('Link', actions[index % 2]!, runner));
    await reported(index + 1);
  }
  store.dispatch(logEvent('Link', goTo('coupons'), { ...runner, disableAnalytics: true }));
  const events = await reported(4);
  expect(events[0]).toEqual({
    url: '/events',
    body: {
      appId: 'app',
      userId: 7,
      event: 'Link',
      metadata: {
        Screen: 'Screen',
        'Target Screen': ' クーポン',
        appVersion: '1',
        platform: 'android',
        windowSize: { width: 767, height: 844 },
        device: 'mobile',
        afterAppActions: true,
      },
    },
  });
  expect(events[1]?.body).toMatchObject({ event: 'Link Back' });
  expect(events.map(({ body }) => body)).toMatchObject(
    ['mobile', 'tablet', 'tablet', 'desktop'].map(device => ({ metadata: { device } })),
  );
});

test('whoever fetches their own record is made known', async () => {
  const { dispatch } = initializeStore(testDevice());
  await dispatch(fetch(service.baseURL, fetchRequest({ id: 7, isCurrentUser: true })));
  expect(await reported(1)).toEqual([
    { url: '/users', body: { appId: 'a', name: '花子', email: 'hanako@example.com', userId: 7 } },
  ]);
});
