import type { ScreenComponent } from '../definition/screen';

export interface Size {
  readonly width: number;
  readonly height: number;
}

interface Wanted {
  readonly size: NonNullable<ScreenComponent['backgroundSize']>;
  readonly x: NonNullable<ScreenComponent['backgroundPositionX']>;
  readonly y: NonNullable<ScreenComponent['backgroundPositionY']>;
}

const shares = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 };

/** Where a picture stands that covers the window, or fits into it, without being distorted. */
export function placePicture(picture: Size, window: Size, { size, x, y }: Wanted) {
  const fits = [window.width / picture.width, window.height / picture.height];
  const scale = size === 'cover' ? Math.max(...fits) : Math.min(...fits);
  const width = picture.width * scale;
  const height = picture.height * scale;
  return {
    width,
    height,
    left: 0 - (width - window.width) * shares[x],
    top: 0 - (height - window.height) * shares[y],
  };
}
