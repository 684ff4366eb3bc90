/*
 * Flattens nested art into plain paths with a colour. It walks down the tree, handing on the
 * matrix of all placements so far and the frame that cuts off what lies outside.
 */
import paper from 'paper/dist/paper-core';
import type { Colour } from '../parts/palette';
import type { Art } from '../parts/shapes';

// Paper.js needs a project before it can make paths; its size doesn't matter, as nothing is
// rendered.
paper.setup(new paper.Size(1, 1));

/** Art as players of animations know it: paths in one plane, each as it shows, the furthest back first. */
export interface Outline {
  readonly paths: readonly paper.Path[];
  readonly colour: Colour;
  readonly opacity: number;
  /** Of the line; a surface has none. */
  readonly weight?: number;
}

export function outlinesOf(art: Art, matrix = new paper.Matrix(), frame?: paper.PathItem): Outline[] {
  const read = (d: string) => {
    const path = new paper.CompoundPath(d);
    path.transform(matrix);
    return path;
  };
  // Without tracing, a line is cut as an open line instead of as the area it would enclose.
  const cut = (path: paper.PathItem, isLine = false) =>
    pathsIn(frame ? path.intersect(frame, { insert: false, trace: !isLine }) : path);

  return art.flatMap((shape): Outline[] => {
    switch (shape.kind) {
      case 'surface':
        return [{ paths: cut(read(shape.d)), colour: shape.fill, opacity: shape.opacity }];
      case 'line':
        return [{ paths: cut(read(shape.d), true), colour: shape.stroke, opacity: 1, weight: shape.weight }];
      case 'placed': {
        const { x, y, scaleX, scaleY, degrees } = shape.at;
        // Paper.js changes a matrix in place, so without the clone this placement would also move
        // the shapes that follow.
        const placed = matrix.clone().translate(x, y).scale(scaleX, scaleY).rotate(degrees, 0, 0);
        return outlinesOf(shape.parts, placed, frame);
      }
      case 'inside': {
        const outline = read(shape.d);
        // A frame within a frame leaves only their overlap.
        return outlinesOf(shape.parts, matrix, frame ? outline.intersect(frame, { insert: false }) : outline);
      }
      case 'words':
        throw new Error(`"${shape.text}" needs a font, which an animation can't bring.`);
    }
  });
}

/**
 * Cutting may leave nothing or a lone point, which has no outline to draw.
 */
const pathsIn = (item: paper.PathItem): paper.Path[] =>
  (item instanceof paper.CompoundPath ? (item.children as paper.Path[]) : [item as paper.Path]).filter(
    path => path.segments.length > 1,
  );
