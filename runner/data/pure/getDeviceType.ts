import type { DeviceClass } from '../../definition/deviceClass';

const WIDEST_PHONE = 767;
const WIDEST_TABLET = 1024;

/** The device class of a window of this width. */
export function getDeviceType(width: number): DeviceClass {
  if (width <= WIDEST_PHONE) return 'mobile';
  return width <= WIDEST_TABLET ? 'tablet' : 'desktop';
}
