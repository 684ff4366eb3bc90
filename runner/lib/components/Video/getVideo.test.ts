import { binding, contextWith, field, me, stateWith } from '../../../data/testing/salon';
import type { LayoutObjectOf, VideoAttributes } from '../../../definition/object';
import { getPlayback, getVideo } from './getVideo';

const state = stateWith({ userId: 7, tables: { users: [{ id: 7, clip: 'a.mp4', none: '' }] } });
const context = contextWith({ getFileUploadsBaseURL: () => 'https://salon.test/files' });

test.each<[string, VideoAttributes['videoURL'], string]>([
  ['as it is written', 'https://example.com/a.mp4', 'https://example.com/a.mp4'],
  ['from a record', [binding('b', field(me, 'clip'))], 'https://salon.test/files/a.mp4'],
  ['none', [binding('b', field(me, 'none'))], 'invalid_url'],
])('the address of a video: %s', (_, videoURL, expected) => {
  const video = {
    id: 'video',
    attributes: { videoType: 'url', videoURL },
  } as unknown as LayoutObjectOf<'video'>;
  expect(getVideo(state, video, context).address).toBe(expected);
});

test('what plays by itself is silent, whatever else is said', () => {
  const look = { videoType: 'url', videoURL: '' } as const;
  expect(getPlayback({ ...look, videoAutoPlay: true, videoMuted: false })).toMatchObject({ muted: true });
  expect(getPlayback({ ...look, videoControls: false })).toMatchObject({ playsByItself: true, muted: true });
  expect(getPlayback(look)).toEqual({
    playsByItself: false,
    muted: false,
    loop: false,
    nativeControls: true,
  });
});
