import { colour, mix, type Colour } from './palette';

/** A piece of SVG. Lengths are the points at which the picture is drawn on a phone. */
export type Art = string;

/** The one weight of every drawn line, whatever the scale of the thing it belongs to. */
const lineWeight = 1.6;

let clips = 0;

export const group = (...parts: Art[]): Art => parts.join('');

export function place(x: number, y: number, scale: number, ...parts: Art[]): Art {
  return `<g transform="translate(${x} ${y}) scale(${scale})">${parts.join('')}</g>`;
}

export function turn(degrees: number, ...parts: Art[]): Art {
  return `<g transform="rotate(${degrees})">${parts.join('')}</g>`;
}

export const mirror = (...parts: Art[]): Art => `<g transform="scale(-1 1)">${parts.join('')}</g>`;

export const flat = (d: string, fill: Colour, opacity = 1): Art =>
  `<path d="${d}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** A shape lit from the upper left: what the light misses, `depth` wide, is a little darker. */
export function solid(d: string, fill: Colour, depth = 4): Art {
  const clip = `c${clips++}`;
  return (
    `<clipPath id="${clip}"><path d="${d}"/></clipPath>` +
    flat(d, mix(fill, colour.walnut, 0.16)) +
    `<g clip-path="url(#${clip})"><path d="${d}" fill="${fill}" transform="translate(${-depth} ${-depth})"/></g>`
  );
}

/** Everything in `parts` that lies inside the outline `d`. */
export function inside(d: string, ...parts: Art[]): Art {
  const clip = `c${clips++}`;
  return `<clipPath id="${clip}"><path d="${d}"/></clipPath><g clip-path="url(#${clip})">${parts.join('')}</g>`;
}

/** A figure before a round ground: it may rise above the circle but ends at its lower edge. */
export const risingFrom = (x: number, y: number, r: number, ...parts: Art[]): Art =>
  inside(`M${x - 2 * r} ${y - 2 * r}h${4 * r}v${2 * r}h${-r}a${r} ${r} 0 0 1 ${-2 * r} 0h${-r}Z`, ...parts);

export const line = (d: string, stroke: Colour = colour.ink, weight = lineWeight): Art =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round" vector-effect="non-scaling-stroke"/>`;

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
  return Array.from({ length: count }, (_, i) => {
    const near = between(from, to, i / count);
    // A hair's breadth of overlap keeps the ground from shining through the seams.
    const far = [...between(from, to, Math.min(1, (i + 1.06) / count))].reverse();
    return flat(`${along(near)}L${write(far.slice(0, 1))}C${write(far.slice(1))}Z`, tones[i % tones.length]!);
  }).join('');
}
