import { placePicture } from './placePicture';

const phone = { width: 400, height: 800 };
const wide = { width: 200, height: 100 };

test.each([
  ['cover', 'left', 'center', { width: 1600, height: 800, left: 0, top: 0 }],
  ['cover', 'right', 'top', { width: 1600, height: 800, left: -1200, top: 0 }],
  ['contain', 'center', 'bottom', { width: 400, height: 200, left: 0, top: 600 }],
] as const)('a wide picture: %s, %s %s', (size, x, y, expected) =>
  expect(placePicture(wide, phone, { size, x, y })).toEqual(expected),
);
