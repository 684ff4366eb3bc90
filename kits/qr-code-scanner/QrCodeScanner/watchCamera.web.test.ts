import { watchCamera } from './watchCamera';

// Jest can't load it; here the browser has a reader of its own.
jest.mock('qr/decode.js', () => ({}));

const video = { play: async () => {} } as HTMLVideoElement;

/** A browser with a camera that sees one code, and with a reader of its own. */
function plugIn() {
  const stream = { active: true, getTracks: () => [{ stop: () => (stream.active = false) }] };
  const getUserMedia = async () => stream;
  class BarcodeDetector {
    static readonly getSupportedFormats = async () => ['qr_code'];
    readonly detect = async () => [{ rawValue: 'shop' }];
  }
  Object.assign(navigator, { mediaDevices: { getUserMedia } });
  Object.assign(globalThis, { BarcodeDetector });
  return stream;
}

test('tells what the camera sees and gives it back at the end', async () => {
  const camera = plugIn();
  const watching = new AbortController();
  const seen = await new Promise(resolve => {
    watchCamera(video, resolve, watching.signal).catch(() => {});
  });
  expect([seen, camera.active]).toEqual(['shop', true]);
  watching.abort();
  expect(camera.active).toBe(false);
});

test('a camera that opens too late is given back at once', async () => {
  const camera = plugIn();
  const onSight = jest.fn();
  const watching = new AbortController();
  const watch = watchCamera(video, onSight, watching.signal);
  watching.abort();
  await watch;
  expect(camera.active).toBe(false);
  expect(onSight).not.toHaveBeenCalled();
});

test('says when the camera was taken away', async () => {
  const camera = plugIn();
  const onSight = () => (camera.active = false);
  await expect(watchCamera(video, onSight, new AbortController().signal)).rejects.toThrow('taken away');
});
