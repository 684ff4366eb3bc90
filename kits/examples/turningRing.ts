/**
 * Builds a Lottie animation as JSON text. It runs 60 frames at 30 a second, two seconds, while the
 * rotation goes from 0 to 360 degrees, so its end looks like its start. Trimming the circle's
 * outline to 75 percent leaves the gap. A value that doesn't change is wrapped with `a: 0`; the
 * rotation has `a: 1` and keyframes.
 */
const still = (value: unknown) => ({ a: 0, k: value });

/** A small animation: an open ring that turns once in two seconds. */
export const turningRing = JSON.stringify({
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: 60,
  w: 200,
  h: 200,
  layers: [
    {
      ty: 4,
      ip: 0,
      op: 60,
      st: 0,
      sr: 1,
      ks: {
        o: still(100),
        p: still([100, 100, 0]),
        a: still([0, 0, 0]),
        s: still([100, 100, 100]),
        r: {
          a: 1,
          k: [
            { t: 0, s: [0], i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } },
            { t: 60, s: [360] },
          ],
        },
      },
      shapes: [
        { ty: 'el', p: still([0, 0]), s: still([140, 140]) },
        { ty: 'tm', s: still(0), e: still(75), o: still(0), m: 1 },
        { ty: 'st', c: still([0.13, 0.13, 0.13, 1]), o: still(100), w: still(12), lc: 2, lj: 2 },
      ],
    },
  ],
});
