import type { LayoutObject, ObjectType, PushGraph } from '../../definition/object';
import type { ScreenComponent } from '../../definition/screen';

/** What a test says of an object; all else is as usual. */
export interface Sketch extends Partial<Omit<LayoutObject, 'type' | 'attributes' | 'responsivity'>> {
  readonly type?: ObjectType;
  readonly attributes?: Readonly<Record<string, unknown>>;
  readonly responsivity?: Partial<LayoutObject['responsivity']>;
}

/** A label as wide as its parent, or what the sketch makes of it. */
export const objectOf = (id: string, top: number, height: number, sketch: Sketch = {}) =>
  ({
    id,
    type: 'label',
    layout: { top, left: 0, width: '100%' },
    actions: {},
    pushGraph: columnOf(sketch.children ?? []),
    ...sketch,
    attributes: { width: 390, height, text: id, ...sketch.attributes },
    responsivity: { verticalScaling: 'VARIABLE_HEIGHT', verticalPositioning: 'TOP', ...sketch.responsivity },
  }) as unknown as LayoutObject;

/** Each child hangs from the one before it, as far below as in the design. */
function columnOf(children: readonly LayoutObject[]): PushGraph {
  const edges = children.slice(1).map((child, index) => {
    const above = children[index]!;
    const distance = (child.layout.top ?? 0) - (above.layout.top ?? 0) - above.attributes.height;
    return { startNodeId: above.id, endNodeId: child.id, distance };
  });
  return { nodeIds: children.map(({ id }) => id), edges };
}

export function screenOf(
  body: readonly LayoutObject[],
  fixed: readonly LayoutObject[] = [],
): ScreenComponent {
  const layerOf = (id: string, children: readonly LayoutObject[]) =>
    objectOf(id, 0, 844, { type: 'wrapper', children });
  return {
    id: 'screen',
    layoutVersion: '0.3',
    height: 844,
    objects: [],
    layout: { body: [layerOf('body', body)], fixed: fixed.length ? [layerOf('fixed', fixed)] : [] },
  } as unknown as ScreenComponent;
}
