import { Dimensions } from 'react-native';
import type { DeviceClass } from '../definition/object';

export interface ScreenSize {
  readonly width: number;
  readonly height: number;
}

/** The app's window, read afresh at each call. */
export function getScreenSize(): ScreenSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}

const WIDEST_PHONE = 767;
const WIDEST_TABLET = 1024;

export function getDeviceType(width: number = getScreenSize().width): DeviceClass {
  if (width <= WIDEST_PHONE) return 'mobile';
  return width <= WIDEST_TABLET ? 'tablet' : 'desktop';
}
