import type { DeviceClass } from '../definition/deviceClass';
import type { LayoutObject } from '../definition/object';
import { STATUS_BAR, type ScreenComponent } from '../definition/screen';
import { getResponsiveObject } from '../layout/getResponsiveObject';

/** A bar may end this far above the designed end of the screen. */
const BOTTOM_ZONE = 132;

/** How much of the body's end would lie under the bars at the bottom of the screen. */
export function getMarginBottom(screen: ScreenComponent, device: DeviceClass): number {
  const margins = getBars(screen, device).map(({ y, height }) => {
    const isBottomBar = y > STATUS_BAR && y + height >= screen.height - BOTTOM_ZONE;
    return isBottomBar ? screen.height - y : 0;
  });
  return Math.max(0, ...margins);
}

/** How far down the bars in the upper half of the screen reach. */
export function getMarginTop(screen: ScreenComponent, device: DeviceClass): number {
  const ends = getBars(screen, device).map(({ y, height }) => y + height);
  return Math.max(0, ...ends.filter(end => end < screen.height / 2));
}

const getBars = (screen: ScreenComponent, device: DeviceClass) =>
  (screen.layout.fixed[0]?.children ?? [])
    .filter(bar => !fillsTheRest(bar))
    .map(bar => getFrame(getResponsiveObject(bar, device), screen));

/** It holds on to both edges, as a web view between two bars does. */
const fillsTheRest = ({ layout }: LayoutObject) => layout.top !== undefined && layout.bottom !== undefined;

function getFrame({ layout, attributes: { y, height } }: LayoutObject, screen: ScreenComponent) {
  const { top = 0, bottom } = layout;
  return { y: y ?? (bottom === undefined ? top : screen.height - bottom - height), height };
}
