import type { Placement, PushGraphEdge } from '../../runner/definition/object';
import { flatten } from '../nested';
import { together } from '../objects/containers';
import type { Content, Inside, Pictures, ScreenObject } from '../objects/object';
import { createId } from './createId';
import { between, centred, fromLeft, fromRight, inPercent, type Sides } from './sides';

/** An object in its place inside its container, in points of the design. */
export interface Box {
  readonly object: ScreenObject;
  readonly id: string;
  readonly top: number;
  readonly width: number;
  readonly height: number;
  readonly grows: boolean;
  readonly sides: Sides;
  /** Only for bars: where they stay in the window while the body scrolls, and which lies over which. */
  readonly held?: Pick<Placement, 'top' | 'bottom' | 'zIndex'>;
  readonly inside: Arrangement;
}

export interface Arrangement {
  readonly boxes: readonly Box[];
  readonly edges: readonly PushGraphEdge[];
  /** Where the lowest box ends. */
  readonly bottom: number;
}

interface Frame extends Omit<Inside, 'content'> {
  /** Where the first object may stand. */
  readonly top?: number;
  readonly width: number;
  /** The way from the screen to the container. The ids are made from it. */
  readonly path: string;
}

/** Gives every object its place, in the order of the content. */
export function arrange(content: Content, frame: Frame, pictures: Pictures): Arrangement {
  const objects = objectsIn(content);
  if (frame.flow === 'down') return arrangeDown(objects, frame, pictures);
  return frame.flow === 'across'
    ? arrangeAcross(objects, frame, pictures)
    : arrangeOver(objects, frame, pictures);
}

export const objectsIn = (content: Content): ScreenObject[] => flatten(content).map(splitTests);

/** A record can have only one test. For every further one, the object gets a group around it. */
function splitTests(object: ScreenObject): ScreenObject {
  const [test, ...others] = object.shownWhile;
  if (!test || others.length === 0) return object;
  const { above, side, width, align, pinned } = object.common;
  const inner = { ...object, shownWhile: others, common: { ...object.common, above: 0, side: 0 } };
  return { ...together(inner, { above, side, width, align, pinned }), shownWhile: [test] };
}

function arrangeDown(objects: readonly ScreenObject[], frame: Frame, pictures: Pictures): Arrangement {
  const boxes: Box[] = [];
  const edges: PushGraphEdge[] = [];
  let bottom = frame.top ?? 0;
  objects.forEach((object, index) => {
    const above = boxes.at(-1);
    const distance = object.common.above ?? (above ? frame.gap : frame.padding);
    const spot = { top: bottom + distance, ...fitAcross(object, frame) };
    const box = toBox(object, index, spot, frame, pictures);
    if (above) edges.push({ startNodeId: above.id, endNodeId: box.id, distance });
    boxes.push(box);
    bottom = box.top + box.height;
  });
  return { boxes, edges, bottom };
}

/** As wide as the object says, or else all the width between the side margins. */
function fitAcross({ common }: ScreenObject, frame: Frame): Pick<Box, 'width' | 'sides'> {
  const { side = frame.padding, width, align } = common;
  if (width === undefined) return { width: frame.width - 2 * side, sides: between(side, side) };
  if (align === 'left') return { width, sides: fromLeft(side, width) };
  if (align === 'right') return { width, sides: fromRight(side, width) };
  return { width, sides: centred(width, -width / 2) };
}

function arrangeAcross(objects: readonly ScreenObject[], frame: Frame, pictures: Pictures): Arrangement {
  const { padding, gap } = frame;
  const gaps = gap * (objects.length - 1);
  const taken = objects.reduce((sum, { common }) => sum + (common.width ?? 0), 0);
  const sharing = objects.filter(({ common }) => common.width === undefined);
  const share = (frame.width - 2 * padding - gaps - taken) / sharing.length;
  const onlySharing = objects.indexOf(sharing[0]!);

  const sidesOf = (index: number, x: number, width: number): Sides => {
    const right = frame.width - x - width;
    if (sharing.length === 0) return centred(width, x - frame.width / 2);
    if (sharing.length > 1) return inPercent(x / frame.width, width / frame.width);
    if (index === onlySharing) return between(x, right);
    return index < onlySharing ? fromLeft(x, width) : fromRight(right, width);
  };

  let x = sharing.length > 0 ? padding : (frame.width - taken - gaps) / 2;
  const boxes = objects.map((object, index) => {
    const width = object.common.width ?? share;
    const spot = { top: padding, width, sides: sidesOf(index, x, width) };
    x += width + gap;
    return toBox(object, index, spot, frame, pictures);
  });
  const height = Math.max(0, ...boxes.map(box => box.height));
  const level = boxes.map(box => ({ ...box, top: padding + Math.round((height - box.height) / 2) }));
  return { boxes: level, edges: [], bottom: padding + height };
}

function arrangeOver(objects: readonly ScreenObject[], frame: Frame, pictures: Pictures): Arrangement {
  const boxes = objects.map((object, index) =>
    toBox(object, index, { top: 0, ...fitAcross(object, frame) }, frame, pictures),
  );
  const height = boxes[0]?.height ?? 0;
  const placed = boxes.map(box => ({
    ...box,
    top: box.object.common.above ?? Math.round((height - box.height) / 2),
  }));
  return { boxes: placed, edges: [], bottom: height };
}

type Spot = Pick<Box, 'top' | 'width' | 'sides'>;

function toBox(object: ScreenObject, index: number, spot: Spot, { path }: Frame, pictures: Pictures): Box {
  const { common, inside: insides, size } = object;
  const ownPath = `${path}/${index}`;
  const inside = insides
    ? arrange(insides.content, { ...insides, width: spot.width, path: ownPath }, pictures)
    : { boxes: [], edges: [], bottom: 0 };
  const natural = insides
    ? { height: inside.bottom + insides.padding, grows: true }
    : size(spot.width, pictures);
  return {
    object,
    id: createId(ownPath),
    ...spot,
    height: common.height ?? natural.height,
    grows: common.height === undefined && natural.grows === true,
    inside,
  };
}
