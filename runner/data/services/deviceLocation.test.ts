import type { Position } from '../../device/contracts/position';
import { initializeStore } from '../appStore';
import { getCurrentLocation } from '../store/location';
import { getCurrentToast } from '../store/toasts';
import { testDevice } from '../testing/device';
import { startService, type Answer } from '../testing/startService';
import { setCurrentLocation } from './deviceLocation';

type Read = Awaited<ReturnType<Position['read']>>;

const here: Read = { ok: true, data: { latitude: 35, longitude: 139 } };
const place = { coordinates: { latitude: 35, longitude: 139 }, fullAddress: '東京都港区', name: '青山' };

const unavailable = 'Location Data Is Not Available';

test.each<[string, Read, Answer, object]>([
  ['a place', here, { body: place }, { ok: true, slice: { location: place } }],
  [
    'a position without a name',
    here,
    { status: 404, body: { message: 'Nowhere' } },
    { ok: false, slice: { code: 404, message: 'Nowhere' }, toast: unavailable },
  ],
  ['a lookup without a reply', here, null, { ok: false, slice: {}, toast: unavailable }],
  [
    'a person who says no',
    { ok: false, failure: { kind: 'refused', answer: 'denied' } },
    null,
    { ok: true, slice: { code: 1, message: 'User denied geolocation' } },
  ],
  [
    'a device that no longer asks',
    { ok: false, failure: { kind: 'unanswered' } },
    null,
    { ok: true, slice: { code: 2, message: 'Unable to retrieve location' } },
  ],
  [
    'a position that could not be had',
    { ok: false, failure: { kind: 'failed', code: 3, message: 'Timed out' } },
    null,
    { ok: false, slice: { code: 3, message: 'Timed out' } },
  ],
])('%s', async (_, read, answer, expected) => {
  const service = await startService(() => answer);
  const store = initializeStore(testDevice({ position: { read: async () => read } }));
  const { ok } = await store.dispatch(setCurrentLocation(service.baseURL, 'a', false));
  const state = store.getState();
  const toast = getCurrentToast(state)?.body;
  expect({ ok, slice: getCurrentLocation(state), ...(toast && { toast }) }).toEqual(expected);
  for (const { url, token } of service.asked) {
    expect(url).toBe('/device-location?latitude=35&longitude=139&appId=a&language=ja');
    expect(token).toBeUndefined();
  }
  service.stop();
});

test('a screen asks only while no place is known', async () => {
  const service = await startService(() => ({ body: place }));
  const store = initializeStore(testDevice());
  await store.dispatch(setCurrentLocation(service.baseURL, 'a', true));
  await store.dispatch(setCurrentLocation(service.baseURL, 'a', true));
  expect(service.asked).toHaveLength(1);
  service.stop();
});
