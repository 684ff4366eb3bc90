/*
 * Translates an animation into Lottie JSON. Layers and nested groups keep their structure, while
 * art is flattened by outlinesOf into paths with a fill or a stroke. Each property goes out either
 * as a fixed value or as a list of keys, and numbers are rounded on the way. Lists that run from
 * back to front are reversed, because Lottie wants the front first.
 */
import type paper from 'paper/dist/paper-core';
import type { Colour } from '../parts/palette';
import { flat } from '../parts/shapes';
import { size, type Animation, type Layer, type Moving, type Scale } from './animation';
import type { Key, Track } from './movement';
import { outlinesOf, type Outline } from './outlines';

type Json = Readonly<Record<string, unknown>>;

/** The animation as a document in the Lottie format, in which whatever lies in front comes first. */
export function writeLottie({ framesPerSecond, frames, still, layers }: Animation): string {
  const document = {
    v: '5.7.8',
    fr: framesPerSecond,
    ip: 0,
    op: frames,
    w: size,
    h: size,
    assets: [],
    layers: layers.map((layer, index) => writeLayer(layer, index + 1, frames)).reverse(),
    // Players on phones know a marker of this name too.
    markers: [{ tm: still, cm: 'reduced motion', dr: 0 }],
  };
  return JSON.stringify(document);
}

function writeLayer(layer: Layer, ind: number, frames: number): Json {
  const { name, inside } = layer;
  // The black is a filler, since only the paths are used. Without an outline this is undefined,
  // and spreading it adds nothing.
  const mask = inside && {
    hasMask: true,
    masksProperties: outlinesOf(flat(inside, '#000000'))
      .flatMap(({ paths }) => paths)
      .map(path => ({ mode: 'a', inv: false, pt: stays(vertices(path)), o: stays(100), x: stays(0) })),
  };
  return {
    ty: 4,
    ind,
    nm: name,
    ip: 0,
    op: frames,
    st: 0,
    ks: writePlace(layer),
    ...mask,
    shapes: writeParts(layer),
  };
}

function writeParts({ parts, drawn }: Moving): Json[] {
  const shapes = parts.flatMap(part =>
    'parts' in part
      ? [{ ty: 'gr', it: [...writeParts(part), { ty: 'tr', ...writePlace(part) }] }]
      : outlinesOf(part).map(writeOutline),
  );
  // Trimming acts on the shapes listed before it, so it has to stay last, after the reversal.
  const trim =
    drawn === undefined ? [] : [{ ty: 'tm', s: stays(0), e: write(drawn, percent), o: stays(0), m: 1 }];
  return [...shapes.reverse(), ...trim];
}

function writeOutline({ paths, colour, opacity, weight }: Outline): Json {
  const look = { c: stays(channels(colour)), o: stays(100 * opacity) };
  // The paths come first because a fill or stroke paints those before it in its group. Several
  // paths under one fill keep their holes.
  return {
    ty: 'gr',
    it: [
      ...paths.map(path => ({ ty: 'sh', ks: stays(vertices(path)) })),
      weight ? { ty: 'st', ...look, w: stays(weight), lc: 2, lj: 2 } : { ty: 'fl', ...look, r: 1 },
    ],
  };
}

/** Players take what is missing as unchanged. */
function writePlace({ x = 0, y = 0, degrees, scale, opacity = 1 }: Moving): Json {
  // If either one moves, both are written apart, so that each can have keys and easing of its own.
  const isStill = typeof x === 'number' && typeof y === 'number';
  return {
    p: isStill ? stays([round(x), round(y)]) : { s: true, x: write(x, round), y: write(y, round) },
    ...(scale !== undefined && {
      s: write<Scale>(scale, value => (typeof value === 'number' ? [value, value] : value).map(percent)),
    }),
    ...(degrees !== undefined && { r: write(degrees, round) }),
    o: write(opacity, percent),
  };
}

function write<Value>(track: Track<Value>, toNumbers: (value: Value) => number | number[]): Json {
  if (!isMoving(track)) return stays(toNumbers(track));
  // Key values must be lists: flat wraps a single number and leaves a pair as it is. The handles
  // describe the way to the next key, so the last key has none.
  const keys = track.map(({ frame, value, easing: [x1, y1, x2, y2] }, i) => ({
    t: round(frame),
    s: [toNumbers(value)].flat(),
    ...(i < track.length - 1 && { o: handle(x1, y1), i: handle(x2, y2) }),
  }));
  return { a: 1, k: keys };
}

/**
 * A fixed scale such as [1, 0] is an array too; only keys have objects in it.
 */
const isMoving = <Value>(track: Track<Value>): track is readonly Key<Value>[] =>
  Array.isArray(track) && typeof track[0] === 'object';

const stays = (k: unknown): Json => ({ a: 0, k });

/**
 * A tenth of a point, a frame, a degree or a percent is fine enough: 196.72 becomes 196.7.
 */
const round = (value: number): number => Number(value.toFixed(1));
/**
 * Handles mostly lie between 0 and 1, where one decimal would distort the easing, so they keep
 * two.
 */
const handle = (x: number, y: number): Json => ({ x: Number(x.toFixed(2)), y: Number(y.toFixed(2)) });
const percent = (share: number): number => round(100 * share);

/**
 * Needs six hex digits after the sign: #ff8000 becomes 1, 0.502, 0.
 */
const channels = (colour: Colour): number[] =>
  [1, 3, 5].map(at => Number((parseInt(colour.slice(at, at + 2), 16) / 255).toFixed(3)));

/** Corners, and the handles of the curves that come into them and go out. */
const vertices = ({ segments, closed }: paper.Path): Json => {
  // Paper.js keeps handles relative to their corner, as Lottie does, so they need no conversion.
  const points = (of: (segment: paper.Segment) => paper.Point) =>
    segments.map(segment => [round(of(segment).x), round(of(segment).y)]);
  return {
    c: closed,
    v: points(({ point }) => point),
    i: points(({ handleIn }) => handleIn),
    o: points(({ handleOut }) => handleOut),
  };
};
