import type { ViewStyle } from 'react-native';
import type { LayoutObject } from '../../definition/object';
import type { DrawnBox } from '../../definition/drawnBox';
import type { DesignNode } from '../../layout/screenDesign';
import { onceForEach } from '../../data/pure/onceForEach';

/** Where an object stands that the screen doesn't lay out. */
export const flowStyle = ({ layout, attributes }: LayoutObject) =>
  ({ ...layout, opacity: attributes.opacity }) as ViewStyle;

/**
 * Where an object stands: its sides come from the design, its top and height from the layout. A section below
 * the status bar also takes the room behind it, `reach` points more.
 */
export function boxStyle(node: DesignNode, box: DrawnBox | null | undefined, reach = 0): ViewStyle {
  if (box === null) return nowhere;
  const { y, height } = box ?? { y: node.top, height: node.height };
  if (!node.parent) return layerStyle(node.object, height);

  const { top, bottom } = node.object.layout;
  if (top !== undefined && bottom !== undefined) return { ...sidesOf(node.object), top, bottom };
  return {
    ...sidesOf(node.object),
    ...(bottom === undefined ? { top: y - reach } : { bottom }),
    ...(node.sizing !== 'content' && { height: height + reach }),
  };
}

/** Takes neither taps nor the focus. What may show again in an empty group stays mounted. */
const nowhere: ViewStyle = { display: 'none' };

/** The outermost objects fill the screen, unless they stand in its middle. */
const layerStyle = ({ responsivity }: LayoutObject, height: number): ViewStyle =>
  responsivity.verticalPositioning === 'CENTER'
    ? { width: '100%', height, marginTop: 'auto', marginBottom: 'auto' }
    : { width: '100%', minHeight: height, flexGrow: 1 };

const sidesOf = onceForEach(({ layout, attributes }: LayoutObject): ViewStyle => {
  const { left, right, width, marginLeft, zIndex } = layout;
  const given = Object.entries({ left, right, width, marginLeft, zIndex, opacity: attributes.opacity });
  return { position: 'absolute', ...Object.fromEntries(given.filter(([, value]) => value !== undefined)) };
});
