import { initializeStore } from '../appStore';
import { getRawValue, getValue, resetValue } from '../store/formInputs';
import { testDevice } from '../testing/device';
import { app } from '../testing/salon';
import { startService, type Answer } from '../testing/startService';
import { until } from '../testing/until';
import { uploadFile, uploadImage } from './uploads';

const picture = { filename: 'a.jpg', base64: 'AAAA', uri: 'file:///a.jpg' };
const runner = { getApp: () => app, getBaseURL: () => service.baseURL };
const stored = { url: 'x/a.jpg', filename: 'a.jpg', size: 3 };

let answer: Answer | Promise<Answer>;
let service: Awaited<ReturnType<typeof startService>>;

beforeEach(async () => {
  service = await startService(() => answer);
});

afterEach(() => service.stop());

test('a picked picture shows while it is on its way and counts once it is stored', async () => {
  const store = initializeStore(testDevice());
  answer = { status: 201, body: stored };
  const uploading = store.dispatch(uploadImage(runner, 'photo', picture));
  expect(getRawValue(store.getState(), 'photo')).toEqual({ preview: picture.uri, _pending: true });
  expect(getValue(store.getState(), 'photo')).toBeUndefined();
  await uploading;
  expect(getValue(store.getState(), 'photo')).toEqual(stored);
  expect(service.asked).toMatchObject([
    { method: 'POST', url: '/uploads/images', body: { filename: 'a.jpg', data: 'AAAA' } },
  ]);
});

test('a failed upload, and one that nobody wants any more, leave nothing', async () => {
  const store = initializeStore(testDevice());
  answer = { status: 413, body: 'Too large' };
  const reply = await store.dispatch(uploadFile(runner, 'paper', picture));
  expect(reply).toMatchObject({ ok: false, failure: { body: 'Too large' } });
  answer = { body: stored };
  const uploading = store.dispatch(uploadFile(runner, 'paper', picture));
  store.dispatch(resetValue('paper'));
  await uploading;
  expect(getRawValue(store.getState(), 'paper')).toBeUndefined();
});

test('only the picture picked last counts; when that fails, the one before is back', async () => {
  const store = initializeStore(testDevice());
  const upload = () => store.dispatch(uploadImage(runner, 'photo', picture));
  let answerSlowly = (_: Answer) => {};
  answer = new Promise(resolve => (answerSlowly = resolve));
  const slow = upload();
  await until(() => service.asked.length === 1);
  answer = { status: 201, body: stored };
  await upload();
  answerSlowly({ status: 500 });
  await slow;
  expect(getRawValue(store.getState(), 'photo')).toEqual(stored);

  answer = { status: 500 };
  const failing = upload();
  expect(getValue(store.getState(), 'photo')).toEqual(stored);
  await failing;
  expect(getRawValue(store.getState(), 'photo')).toEqual(stored);
});
