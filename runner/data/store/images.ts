import { reducerOf } from './reducerOf';
import type { ImagesState, StoreState } from './state';

const IMAGE_LOADED = 'IMAGE_LOADED';

/** The image has been shown once; later it appears without fading in. */
export const addImageLoaded = (key: string) => ({ type: IMAGE_LOADED, key });

type ImageLoaded = ReturnType<typeof addImageLoaded>;

export const images = reducerOf<ImagesState>(
  {},
  { [IMAGE_LOADED]: (state, { key }: ImageLoaded) => (state[key] ? state : { ...state, [key]: true }) },
);

export const isImageLoaded = ({ images }: StoreState, key: string) => images[key] === true;
