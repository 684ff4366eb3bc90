import type { LayoutObjectOf } from '../definition/object';
import type { DrawnBox, DrawnBoxes, Report, Reports } from '../definition/drawnBox';
import { getPushId, getRowPushId } from './pushIds';
import type { DesignNode, ScreenDesign } from './screenDesign';

/** The room for the spinner of a list whose records are on their way, unless the design keeps more for them. */
const SPINNER_ROOM = 40;

/** An object that takes no room. */
const GONE = null;

/** Below any point and any gap. */
const LOWEST = -Infinity;

/**
 * Where everything stands, by push id. Objects push and pull those that are anchored to them; an instance that
 * isn't shown has no box. Boxes that haven't changed since `before` are the same objects.
 */
export function solveLayout(design: ScreenDesign, reports: Reports, before: DrawnBoxes = {}): DrawnBoxes {
  const boxes: Record<string, DrawnBox | null> = {};

  const put = (pushId: string, y: number, height: number) => {
    const old = before[pushId];
    boxes[pushId] = old && old.y === y && old.height === height ? old : { y, height };
  };

  /** Puts the children in their places; answers how far down they reach. */
  const stack = (children: readonly DesignNode[], row?: string): number | typeof GONE => {
    let bottom: number | typeof GONE = GONE;
    const points: number[] = [];
    const gaps: number[] = [];
    for (const child of children) {
      const pushId = getPushId(child.object.id, row);
      let y = LOWEST;
      let gap = 0;
      for (const { start, distance } of child.anchors) {
        const point = start === null ? 0 : points[start]!;
        const between = start === null ? distance : gapBelow(point, gaps[start]!, distance);
        if (point + between > y || (point + between === y && between < gap)) {
          y = point + between;
          gap = between;
        }
      }
      const height = heightOf(child, pushId, row);
      if (height === GONE) {
        // What is anchored to it stands below its own anchor instead.
        points.push(y - gap);
        gaps.push(gap);
        continue;
      }
      points.push(y + height);
      gaps.push(LOWEST);
      put(pushId, y, height);
      if (!child.isBar) bottom = Math.max(bottom ?? 0, y + height);
    }
    return bottom;
  };

  const heightOf = (node: DesignNode, pushId: string, row?: string): number | typeof GONE => {
    const report = reports[pushId];
    if (report?.visible === false) return GONE;
    switch (node.sizing) {
      case 'absent':
        return GONE;
      case 'design':
        return node.height;
      case 'content':
        return report?.height ?? node.height;
      case 'rows':
        return listHeight(node, pushId, report);
      case 'children':
        return stack(node.children, row) ?? 0;
      case 'frame': {
        const height = frameHeight(node, stack(node.children, row));
        if (height === GONE) boxes[pushId] = GONE;
        return height;
      }
    }
  };

  const listHeight = (node: DesignNode, listPushId: string, report: Report | undefined) => {
    const { attributes, responsivity } = node.object as LayoutObjectOf<'list'>;
    if (!report?.listItems) return responsivity.verticalScaling === 'FIXED' ? node.height : SPINNER_ROOM;
    const { rowMargin = 0, columnCount = 1, listType, masonry } = attributes;
    const columns = listType === 'grid' ? columnCount : 1;
    const known = { rows: 0, height: 0 };
    /** A row that isn't drawn yet will take about as much room as those above it that are. */
    const rowHeight = (row: string): number => {
      if (!reports[row] && known.rows > 0) return Math.round(known.height / known.rows);
      const height = stack(node.children, row) ?? 0;
      if (height > 0) {
        known.rows += 1;
        known.height += height;
      }
      return height;
    };
    let bottom: number | typeof GONE = GONE;
    for (let first = 0; first < report.listItems.length; first += columns) {
      const line = report.listItems.slice(first, first + columns).map(id => getRowPushId(listPushId, id));
      const y: number = bottom === GONE ? 0 : bottom + rowMargin;
      const heights = line.map(rowHeight);
      const lineHeight = Math.max(...heights);
      line.forEach((row, column) => put(row, y, masonry === false ? lineHeight : heights[column]!));
      if (masonry === false) line.forEach(row => reachDown(node, row, lineHeight));
      if (lineHeight > 0) bottom = y + lineHeight;
    }
    return bottom === GONE ? GONE : bottom + (report.height ?? 0);
  };

  /** The lowest objects of a row end where its grid line does. */
  const reachDown = ({ children, contentBottom }: DesignNode, row: string, lineHeight: number) => {
    for (const { object, top, height } of children) {
      const pushId = getPushId(object.id, row);
      const box = boxes[pushId];
      if (box && top + height === contentBottom) put(pushId, box.y, lineHeight - box.y);
    }
  };

  stack(design.body);
  stack(design.fixed);
  return boxes;
}

/**
 * How far below its anchor an object stands. An anchor that is gone hands on its own gap: the larger of the two
 * counts, except that the first object of a container leaves its exact place to the next.
 */
function gapBelow(point: number, handedOn: number, distance: number): number {
  const takesFirstPlace = point === 0 && handedOn !== LOWEST;
  return takesFirstPlace ? handedOn : Math.max(distance, handedOn);
}

/** The designed frame around the children: it follows them, but a fixed one never gets smaller. */
function frameHeight(node: DesignNode, bottom: number | typeof GONE): number | typeof GONE {
  const { object, height, contentBottom, children, isBar } = node;
  if (bottom === GONE && object.type === 'group') return GONE;
  if (isBar && children.some(child => child.sizing === 'rows')) return height;
  const fitting = height + (bottom ?? 0) - contentBottom;
  return object.responsivity.verticalScaling === 'FIXED' ? Math.max(height, fitting) : fitting;
}
