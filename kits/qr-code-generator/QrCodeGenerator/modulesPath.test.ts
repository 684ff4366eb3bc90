import jsQR from 'jsqr';
import { modulesPath } from './modulesPath';

/** Paints the path as a browser would, some pixels a module. */
function paint({ path, width }: ReturnType<typeof modulesPath>) {
  const scale = 4;
  const side = width * scale;
  const pixels = new Uint8ClampedArray(side * side * 4).fill(255);
  for (const [, x, y, length] of path.matchAll(/M(\d+) (\d+)h(\d+)/g)) {
    for (let row = Number(y) * scale; row < (Number(y) + 1) * scale; row++) {
      const start = row * side + Number(x) * scale;
      for (let pixel = start; pixel < start + Number(length) * scale; pixel++)
        pixels.fill(0, pixel * 4, pixel * 4 + 3);
    }
  }
  return { pixels, side };
}

test.each(['member@example.com', 'https://example.com/?店=青山'])('a scanner reads %s', text => {
  const { pixels, side } = paint(modulesPath(text));
  expect(jsQR(pixels, side, side)?.data).toBe(text);
});
