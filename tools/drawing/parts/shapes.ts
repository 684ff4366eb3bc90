import { colour, mix, type Colour } from './palette';

/** Shapes, the furthest back first. Lengths are the points at which the picture is drawn on a phone. */
export type Art = readonly Shape[];

export type Shape =
  | { readonly kind: 'surface'; readonly d: string; readonly fill: Colour; readonly opacity: number }
  | { readonly kind: 'line'; readonly d: string; readonly stroke: Colour; readonly weight: number }
  | { readonly kind: 'placed'; readonly at: Place; readonly parts: Art }
  | { readonly kind: 'inside'; readonly d: string; readonly parts: Art }
  | Words;

/** Turned first, then stretched, then moved. */
interface Place {
  readonly x: number;
  readonly y: number;
  readonly scaleX: number;
  readonly scaleY: number;
  readonly degrees: number;
}

interface Words {
  readonly kind: 'words';
  readonly text: string;
  readonly x: number;
  readonly y: number;
  readonly size: number;
  readonly family: string;
  readonly weight: number;
  readonly spacing: number;
  readonly align: 'start' | 'middle';
  readonly fill: Colour;
}

/** The one weight of every drawn line, whatever the scale of the thing it belongs to. */
const lineWeight = 1.6;

export const group = (...parts: Art[]): Art => parts.flat();

const placed = (at: Partial<Place>, parts: Art[]): Art => [
  { kind: 'placed', at: { x: 0, y: 0, scaleX: 1, scaleY: 1, degrees: 0, ...at }, parts: parts.flat() },
];

export const place = (x: number, y: number, scale: number, ...parts: Art[]): Art =>
  placed({ x, y, scaleX: scale, scaleY: scale }, parts);

export const turn = (degrees: number, ...parts: Art[]): Art => placed({ degrees }, parts);

export const mirror = (...parts: Art[]): Art => placed({ scaleX: -1 }, parts);

export const flat = (d: string, fill: Colour, opacity = 1): Art => [{ kind: 'surface', d, fill, opacity }];

/** A shape lit from the upper left: what the light misses, `depth` wide, is a little darker. */
export const solid = (d: string, fill: Colour, depth = 4): Art =>
  group(flat(d, mix(fill, colour.walnut, 0.16)), inside(d, place(-depth, -depth, 1, flat(d, fill))));

/** Everything in `parts` that lies inside the outline `d`. */
export const inside = (d: string, ...parts: Art[]): Art => [{ kind: 'inside', d, parts: parts.flat() }];

/** A figure before a round ground: it may rise above the circle but ends at its lower edge. */
export const risingFrom = (x: number, y: number, r: number, ...parts: Art[]): Art =>
  inside(`M${x - 2 * r} ${y - 2 * r}h${4 * r}v${2 * r}h${-r}a${r} ${r} 0 0 1 ${-2 * r} 0h${-r}Z`, ...parts);

export const line = (d: string, stroke: Colour = colour.ink, weight = lineWeight): Art => [
  { kind: 'line', d, stroke, weight },
];

export const circle = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`;

export const oval = (x: number, y: number, rx: number, ry: number): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`;

export function box(x: number, y: number, width: number, height: number, radius = 0): string {
  const r = Math.min(radius, width / 2, height / 2);
  const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  return (
    `M${x + r} ${y}h${width - 2 * r}${corner(r, r)}v${height - 2 * r}${corner(-r, r)}` +
    `h${2 * r - width}${corner(-r, -r)}v${2 * r - height}${corner(r, -r)}Z`
  );
}

/** The soft shadow of a thing that stands on the ground; it falls away from the light. */
export const shadow = (x: number, y: number, width: number): Art =>
  flat(oval(x + width * 0.06, y, width / 2, width * 0.055), colour.walnut, 0.12);

type Point = readonly [number, number];
/** A start and, for each bend, two handles and the next point. */
export type Curve = readonly Point[];

const between = (a: Curve, b: Curve, share: number): Curve =>
  a.map(([x, y], i) => {
    const [toX, toY] = b[i]!;
    return [x + (toX - x) * share, y + (toY - y) * share] as const;
  });

const write = (curve: Curve): string => curve.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join(' ');

const along = (curve: Curve): string => `M${write(curve.slice(0, 1))}C${write(curve.slice(1))}`;

/** Hair, water or a raked path: strands that flow side by side from one curve to another. */
export function strands(from: Curve, to: Curve, count: number, tones: readonly Colour[]): Art {
  return Array.from({ length: count }, (_, i) => i).flatMap(i => {
    const near = between(from, to, i / count);
    // A hair's breadth of overlap keeps the ground from shining through the seams.
    const far = [...between(from, to, Math.min(1, (i + 1.06) / count))].reverse();
    return flat(`${along(near)}L${write(far.slice(0, 1))}C${write(far.slice(1))}Z`, tones[i % tones.length]!);
  });
}
