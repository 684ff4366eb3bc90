/*
 * Presses the button of a drawn upload field and follows its value in the store until the upload
 * is over. The device's picker is replaced, so a test decides when a pick is answered and in which
 * order, while a service started for the test answers the uploads. What is checked is the value
 * under the field's id: pending, stored, or put back after a failure.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { getRawValue, getValue, isPendingUpload } from '../../../data/store/formInputs';
import { startService, type Answer as Answered } from '../../../data/testing/startService';
import { until } from '../../../data/testing/until';
import { alerts } from '../../../device/alerts';
import type { Answer } from '../../../device/contracts/answer';
import { pictures, type Picture, type PictureFailure } from '../../../device/pictures';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { ImageUpload } from './ImageUpload';

type Read = Answer<Picture, PictureFailure>;

const picture = (name: string): Read => ({
  ok: true,
  data: { name, base64: 'AAAA', uri: `file:///${name}` },
});

/**
 * Set by openUpload, which each test calls, so that afterEach has a service to stop.
 */
let service: Awaited<ReturnType<typeof startService>>;
afterEach(() => service.stop());

async function openUpload(answer: (filename: string) => Answered) {
  service = await startService(({ body }) => answer((body as { filename: string }).filename));
  // One entry for each pick, in order: reads[1] answers the second one, even before the first is
  // answered.
  const reads: ((read: Read) => void)[] = [];
  jest.spyOn(alerts, 'choose').mockResolvedValue('chooseFromLibrary');
  jest.spyOn(pictures, 'chooseFromLibrary').mockImplementation(onPicking => {
    // Tells the field that a picture is being picked. The promise is still open then, so a pending
    // value right after the pick can come only from this call.
    onPicking();
    return new Promise(resolve => reads.push(resolve));
  });
  const { store, settle } = await drawScreen(screenOf([objectOf('photo', 0, 160, { type: 'imageUpload' })]), {
    classes: { imageUpload: ImageUpload },
    context: {
      // All three addresses lead to the started service, so no request goes elsewhere.
      getBaseURL: () => service.baseURL,
      getImageUploadsBaseURL: () => service.baseURL,
      getFileUploadsBaseURL: () => service.baseURL,
    },
  });
  const pick = () =>
    settle(() => {
      // Its own promise would last until the picture is uploaded.
      fireEvent.press(screen.getByRole('button'));
    });
  const isPending = () => isPendingUpload(getRawValue(store.getState(), 'photo'));
  // The store keeps the value under the object's id, which is 'photo' in the screen drawn above.
  const stored = () => getValue(store.getState(), 'photo');
  return { reads, settle, pick, isPending, stored };
}

test('a picture is on its way from the moment of the pick, and only the one picked last is uploaded', async () => {
  const { reads, settle, pick, isPending, stored } = await openUpload(url => ({ body: { url } }));
  await pick();
  expect(isPending()).toBe(true);
  await pick();
  // The later pick is answered first, so that the first one comes in late and must not replace it.
  await settle(() => reads[1]!(picture('second')));
  await settle(() => reads[0]!(picture('first')));
  await settle(() => until(() => !isPending()));
  expect(stored()).toEqual({ url: 'second' });
  // The picture that came late wasn't even sent.
  expect(service.asked).toHaveLength(1);

  await pick();
  await settle(() => reads[2]!({ ok: false, failure: { kind: 'cancelled' } }));
  // Cancelling puts back the picture from before the pick instead of emptying the field.
  expect([isPending(), stored()]).toEqual([false, { url: 'second' }]);
});

test.each<[string, Read, Answered, RegExp]>([
  ['the device can’t read', { ok: false, failure: { kind: 'unreadable' } }, {}, /another one/],
  ['the service refuses', picture('a'), { status: 400, body: 'この画像は使えません。' }, /another one/],
  ['finds no service', picture('a'), { status: 503 }, /try again/],
])('for a picture that %s people are told what to do', async (_, read, answer, advice) => {
  jest.spyOn(console, 'log').mockImplementation();
  const { reads, settle, pick, isPending, stored } = await openUpload(() => answer);
  const told: (string | undefined)[] = [];
  // Notes the message and resolves at once, as if the alert had been closed.
  jest.spyOn(alerts, 'show').mockImplementation(async ({ message }) => void told.push(message));
  await pick();
  await settle(() => reads[0]!(read));
  await settle(() => until(() => told.length > 0));
  expect(told).toEqual([expect.stringMatching(advice)]);
  // There was no picture before, so the field is empty again and no longer pending.
  expect([isPending(), stored()]).toEqual([false, undefined]);
});
