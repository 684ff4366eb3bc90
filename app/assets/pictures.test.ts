import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pictures } from './pictures';

test('every picture is built in, with the size that its entry tells', () => {
  const told = Object.entries(pictures).map(([key, { width, height }]) => [key, width, height]);
  const drawn = Object.entries(pictures).map(([key, { source }]) => {
    const file = readFileSync(
      join(__dirname, '../..', (source as { testUri: string }).testUri.replace(/^(\.\.\/)+/, '')),
    );
    return [key, file.readUInt32BE(16), file.readUInt32BE(20)];
  });
  expect(told).toEqual(drawn);
});
