/*
 * Draws single objects around 0, 0 and returns them as lists of shapes, which a caller then
 * places, scales or turns. Nothing is shared between calls. Within each `group` the later shapes
 * cover the earlier ones, so the order of the arguments decides what is hidden.
 */
import { colour, mix, type Colour } from './palette';
import { box, circle, flat, group, inside, line, oval, place, shadow, solid, turn, type Art } from './shapes';
import { wordmark } from './wordmark';

/** Things that the app speaks of, each about 100 high with its middle at 0, 0. */

export function bell(fill: Colour = colour.honey): Art {
  // The clapper comes first: it spans 27 to 45, and the body, which ends at 35, hides its upper
  // part.
  return group(
    solid(circle(0, 36, 9), mix(fill, colour.walnut, 0.35), 2),
    solid(
      'M-36 32C-28 24 -28 10 -27 -6C-26 -26 -14 -36 0 -36C14 -36 26 -26 27 -6C28 10 28 24 36 32C36 36 -36 36 -36 32Z',
      fill,
      5,
    ),
    solid(circle(0, -40, 6), fill, 2),
  );
}

/**
 * `screen` is drawn around the middle of the glass, so -50 to 50 across and -100 to 100 down are
 * visible; the rest is cut off.
 */
export function phone(screen: Art): Art {
  const glass = box(-50, -100, 100, 200, 13);
  // The small bar goes last to stay visible over whatever the screen shows.
  return group(
    solid(box(-55, -105, 110, 210, 18), colour.ink, 3),
    flat(glass, colour.white),
    inside(glass, screen),
    flat(box(-14, -94, 28, 6, 3), colour.ink),
  );
}

export function ticket(fill: Colour, face: Art = [], width = 120, height = 64): Art {
  // Half sizes, because the outline is measured from the middle. At a width of 120, `w` is 60 and
  // the tear line lies at 25.2.
  const [w, h, notch] = [width / 2, height / 2, 8];
  const tear = w * 0.42;
  // Both notch arcs sweep against the direction of the corners, so they bite into the ticket
  // instead of bulging out.
  const outline =
    `M${-w + 8} ${-h}L${tear - notch} ${-h}a${notch} ${notch} 0 0 0 ${2 * notch} 0L${w - 8} ${-h}a8 8 0 0 1 8 8L${w} ${h - 8}a8 8 0 0 1 -8 8` +
    `L${tear + notch} ${h}a${notch} ${notch} 0 0 0 ${-2 * notch} 0L${-w + 8} ${h}a8 8 0 0 1 -8 -8L${-w} ${-h + 8}a8 8 0 0 1 8 -8Z`;
  // The holes keep 16 from the upper and lower edges. At a height of 64 they lie at -16, -8, 0, 8
  // and 16.
  const holes = Array.from({ length: 5 }, (_, i) => circle(tear, -h + 16 + (i * (2 * h - 32)) / 4, 1.4)).join(
    '',
  );
  return group(solid(outline, fill, 4), flat(holes, mix(fill, colour.walnut, 0.45)), face);
}

export function passport(): Art {
  return group(
    solid(box(-32, -44, 64, 88, 6), colour.ink, 4),
    line(oval(0, -10, 13, 15), colour.honey, 2.4),
    wordmark(0, 26, 36, colour.honey),
  );
}

/** A point of the salon: a coin with its O. */
export function coin(r = 30, fill: Colour = colour.honey): Art {
  // The edge shading and rings grow with `r`, but the line weights stay the same at every size.
  const rim = mix(fill, colour.walnut, 0.28);
  return group(
    solid(circle(0, 0, r), fill, r * 0.1),
    line(circle(0, 0, r * 0.78), rim),
    line(oval(0, 0, r * 0.34, r * 0.4), rim, 3),
  );
}

export const gift = (fill: Colour = colour.blush, ribbon: Colour = colour.copper): Art =>
  group(shadow(0, 46, 96), giftBox(fill, ribbon), giftLid(fill, ribbon));

export const giftBox = (fill: Colour, ribbon: Colour): Art =>
  group(solid(box(-38, -8, 76, 54, 5), fill, 6), flat(box(-7, -8, 14, 54), ribbon));

/**
 * The lid ends at -4 and the box begins at -8, so a lid drawn after the box hides its upper edge.
 */
export const giftLid = (fill: Colour, ribbon: Colour): Art =>
  group(
    solid(box(-44, -24, 88, 20, 5), mix(fill, colour.white, 0.2), 4),
    flat(box(-7, -24, 14, 20), ribbon),
    bow(ribbon),
  );

/** Tied a little above 0, 0. */
export const bow = (ribbon: Colour): Art =>
  group(
    solid('M0 -25C-8 -46 -34 -48 -30 -32C-28 -24 -12 -24 0 -25Z', ribbon, 3),
    solid('M0 -25C8 -46 34 -48 30 -32C28 -24 12 -24 0 -25Z', ribbon, 3),
  );

/**
 * `marked` counts from 0 along rows of five. The default 10 is the first day of the third row, at
 * -30, 26; a number outside 0 to 14 marks no day.
 */
export function calendar(marked = 10, accent: Colour = colour.copper): Art {
  const days = Array.from({ length: 15 }, (_, i) => {
    const [x, y] = [-30 + (i % 5) * 15, -4 + Math.floor(i / 5) * 15];
    return i === marked ? flat(circle(x, y, 6.5), accent) : flat(circle(x, y, 2.6), colour.stone);
  });
  // The dark header has square corners, so it is clipped to the sheet's outline to follow the
  // round ones.
  return group(
    shadow(0, 46, 90),
    solid(box(-44, -42, 88, 88, 10), colour.white, 5),
    inside(box(-44, -42, 88, 88, 10), flat(box(-44, -42, 88, 24), colour.ink)),
    line('M-22 -50L-22 -34M22 -50L22 -34', colour.stone, 4),
    ...days,
  );
}

export function clock(): Art {
  // Each mark is drawn at twelve o'clock and turned about 0, 0. Every third one is 5 long, the
  // others 2.
  const marks = Array.from({ length: 12 }, (_, i) =>
    turn(i * 30, line(`M0 -35L0 ${i % 3 ? -33 : -30}`, colour.grey)),
  );
  return group(
    solid(circle(0, 0, 46), colour.honey, 4),
    flat(circle(0, 0, 41), colour.white),
    ...marks,
    line('M0 0L-13.8 -12.88', colour.ink, 4),
    line('M0 0L16.56 -19.32', colour.ink, 2.4),
    flat(circle(0, 0, 3.4), colour.copper),
  );
}

export const pin = (fill: Colour = colour.copper): Art =>
  group(
    shadow(0, 46, 30),
    solid(
      'M0 46C-10 26 -32 10 -32 -14C-32 -32 -18 -46 0 -46C18 -46 32 -32 32 -14C32 10 10 26 0 46Z',
      fill,
      5,
    ),
    flat(circle(0, -14, 12), colour.white),
  );

export function star(fill: Colour = colour.honey): Art {
  // Ten points, 36 degrees apart, alternate between radius 46 and 23. The quarter turn taken off
  // puts the first at 0, -46, so one tip points straight up.
  const points = Array.from({ length: 10 }, (_, i) => {
    const [angle, r] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 23 : 46];
    return `${(r * Math.cos(angle)).toFixed(1)} ${(r * Math.sin(angle)).toFixed(1)}`;
  });
  const d = `M${points.join('L')}Z`;
  // The stroke in its own colour rounds the corners.
  return group(line(d, fill, 5), solid(d, fill, 4));
}

/** The wooden box from which one shakes a fortune. */
export function fortuneBox(): Art {
  const wood = colour.honey;
  // The stick is drawn after the hole, so it seems to come out of it. The left face is lightest
  // and the right one darkest, in keeping with the light in `solid`.
  return group(
    shadow(0, 52, 70),
    solid('M-30 -30L-14 -38L14 -38L30 -30L14 -22L-14 -22Z', mix(wood, colour.walnut, 0.25), 0),
    flat(circle(0.5, -30, 6), colour.walnut),
    solid(box(-4.5, -76, 10, 46, 2), colour.white, 2),
    flat(box(-4.5, -76, 10, 14, 2), colour.vermilion),
    flat('M-30 -30L-14 -22L-14 52L-30 44Z', mix(wood, colour.white, 0.28)),
    flat('M-14 -22L14 -22L14 52L-14 52Z', wood),
    flat('M14 -22L30 -30L30 44L14 52Z', mix(wood, colour.walnut, 0.22)),
  );
}

/** A glass wind chime, the sound of a Japanese summer. */
export function windChime(): Art {
  // The paper strip is turned about its own upper edge and then moved to 0, 22, where the string
  // ends, so it stays attached at whatever angle.
  return group(
    line('M0 -60L0 -38M0 -6L0 22', colour.grey),
    solid('M-30 -8C-34 -30 -18 -40 0 -40C18 -40 34 -30 30 -8C16 -3 -16 -3 -30 -8Z', colour.water, 5),
    flat('M-27 -14C-18 -20 -10 -8 0 -14C10 -20 18 -8 28 -14L30 -8C16 -3 -16 -3 -30 -8Z', colour.lake),
    flat(circle(-10, -26, 4), colour.white, 0.8),
    solid(circle(0, 2, 4.5), colour.copper, 1),
    place(
      0,
      22,
      1,
      turn(-12, solid(box(-10, 0, 20, 46, 1), colour.white, 3), line('M-4 9L4 9M-4 16L4 16', colour.copper)),
    ),
  );
}

export function hangingSign(face: Art): Art {
  // The cords end at -27, behind the board that begins at -31, so their ends are hidden. `face` is
  // centred on the board.
  return group(
    line('M-36 -27L0 -63L36 -27', colour.walnut),
    flat(circle(0, -64, 4), colour.ink),
    solid(box(-60, -31, 120, 62, 8), colour.white, 5),
    face,
  );
}

/**
 * Bubble and tail form one path, so they are shaded as one shape without a seam. The tail starts 6
 * inside the lower edge; at the default size its tip is at -36, 53.
 */
export const speech = (fill: Colour, face: Art, width = 120, height = 74): Art =>
  group(
    solid(
      `${box(-width / 2, -height / 2, width, height, 20)}M${-width * 0.02} ${height / 2 - 6}L${-width * 0.3} ${height / 2 + 16}L${-width * 0.22} ${height / 2 - 6}Z`,
      fill,
      5,
    ),
    face,
  );
