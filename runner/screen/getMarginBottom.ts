import type { DeviceClass } from '../definition/deviceClass';
import type { LayoutObject } from '../definition/object';
import { STATUS_BAR, type ScreenComponent } from '../definition/screen';
import { getResponsiveObject } from '../layout/getResponsiveObject';

/** A bar may end this far above the designed end of the screen. */
const BOTTOM_ZONE = 132;

/** How much of the body's end would lie under the bars at the bottom of the screen. */
export function getMarginBottom(screen: ScreenComponent, device: DeviceClass): number {
  const bars = (screen.layout.fixed[0]?.children ?? []).filter(bar => !fillsTheRest(bar));
  const margins = bars.map(bar => {
    const { y, height } = getFrame(getResponsiveObject(bar, device), screen);
    const isBottomBar = y > STATUS_BAR && y + height >= screen.height - BOTTOM_ZONE;
    return isBottomBar ? screen.height - y : 0;
  });
  return Math.max(0, ...margins);
}

/** It holds on to both edges, as a web view between two bars does. */
const fillsTheRest = ({ layout }: LayoutObject) => layout.top !== undefined && layout.bottom !== undefined;

function getFrame({ layout, attributes: { y, height } }: LayoutObject, screen: ScreenComponent) {
  const { top = 0, bottom } = layout;
  return { y: y ?? (bottom === undefined ? top : screen.height - bottom - height), height };
}
