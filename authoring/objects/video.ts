import type { BoxStyle } from '../../runner/definition/style';
import { type Text, writeText } from '../values/text';
import type { ImageValue } from '../values/values';
import { type Common, describe, type ScreenObject, splitCommon } from './object';

interface Look extends BoxStyle, Omit<Common, 'tap'> {
  /** Plays at once, without sound. */
  readonly autoPlay?: boolean;
  /** false: plays at once as well, with nothing to press. */
  readonly controls?: boolean;
  readonly muted?: boolean;
  readonly loop?: boolean;
  /** Shows until a tap starts the video. */
  readonly thumbnail?: ImageValue;
}

/** A video at a web address. Phones play it; the browser says that it can't. */
export function video(address: Text, look: Look = {}): ScreenObject<'video'> {
  const { common, own } = splitCommon(look);
  const { autoPlay = false, controls = true, muted = false, loop = false, thumbnail, ...style } = own;
  return describe({
    type: 'video',
    common,
    size: width => ({ height: Math.round((width * 9) / 16) }),
    write: writer => ({
      attributes: {
        ...style,
        videoType: 'url',
        videoURL: writeText(address, writer),
        videoAutoPlay: autoPlay,
        videoControls: controls,
        videoMuted: muted,
        videoLoop: loop,
        ...(thumbnail && { imageType: 'dynamic', imageBinding: writer.bind(thumbnail.read) }),
      },
    }),
  });
}
