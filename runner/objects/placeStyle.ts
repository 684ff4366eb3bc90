import type { ViewStyle } from 'react-native';
import type { LayoutObject } from '../definition/object';
import type { DesignNode } from '../layout/screenDesign';
import type { Place } from '../layout/solveLayout';

/** Where an object stands that the screen doesn't lay out. */
export const flowStyle = ({ layout, attributes }: LayoutObject) =>
  ({ ...layout, opacity: attributes.opacity }) as ViewStyle;

const sides = new WeakMap<DesignNode, ViewStyle>();

/**
 * Where an object stands: its sides come from the design, its top and height from the layout. A section below
 * the status bar also takes the room behind it, `reach` points more.
 */
export function placeStyle(node: DesignNode, place: Place | undefined, reach = 0): ViewStyle {
  const { y, height } = place ?? { y: node.top, height: node.height };
  // The outermost objects fill the screen's layers.
  if (!node.parent) return { width: '100%', flexGrow: 1, minHeight: height };

  let across = sides.get(node);
  if (!across) sides.set(node, (across = sidesOf(node)));
  const { bottom } = node.object.layout;
  return {
    ...across,
    ...(bottom === undefined ? { top: y - reach } : { bottom }),
    ...(node.sizing !== 'content' && { height: height + reach }),
  };
}

function sidesOf({ object }: DesignNode): ViewStyle {
  const { left, right, width, marginLeft, zIndex } = object.layout;
  const { opacity } = object.attributes;
  return { position: 'absolute', left, right, width, marginLeft, zIndex, opacity } as ViewStyle;
}
