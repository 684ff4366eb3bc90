import type { BindingEvalContext } from '../../../data/bindings/context';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import type { StoreState } from '../../../data/store/state';
import type { ResolvedImage, ResolvedVideo } from '../../../definition/kit';
import type { LayoutObjectOf, VideoAttributes } from '../../../definition/object';
import { getPicture } from '../Image/getPicture';
import { placeholderSource } from '../Image/imageSource';
import { toKitValue } from '../LibraryComponent/toKitValue';

interface Video {
  /** What can't be played has an address as well: the player says that it failed. */
  readonly address: string;
  /** Shows until the video plays. */
  readonly thumbnail: ResolvedImage | undefined;
  /** Shows if it can't be played. */
  readonly placeholder: ResolvedImage | undefined;
}

export function getVideo(
  state: StoreState,
  { id, attributes }: LayoutObjectOf<'video'>,
  context: BindingEvalContext,
): Video {
  const { videoType, videoURL, videoBinding, imageType = 'dynamic' } = attributes;
  if (videoType !== 'url') throw new Error('uploaded videos not supported, yet');
  const value = evaluateBinding(state, videoURL, context) || undefined;
  const video = toKitValue({ name: 'video', type: 'video' }, value, videoURL, context) as
    ResolvedVideo | undefined;
  return {
    address: video?.uri ?? 'invalid_url',
    thumbnail: getPicture(state, { id, attributes: { ...attributes, imageType } }, context)?.source,
    placeholder: placeholderSource(videoBinding?.options, context),
  };
}

/** How the video plays once it does. What nobody asked to hear, and nobody can stop, is silent. */
export function getPlayback({ videoAutoPlay, videoControls, videoMuted, videoLoop }: VideoAttributes) {
  const playsByItself = videoAutoPlay === true || videoControls === false;
  return {
    playsByItself,
    muted: playsByItself || videoMuted === true,
    loop: videoLoop === true,
    nativeControls: videoControls !== false,
  };
}
