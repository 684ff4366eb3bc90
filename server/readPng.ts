import { createReadStream } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { buffer } from 'node:stream/consumers';

/** Before the picture itself. Programs write a dozen. */
const MOST_PARTS = 1000;

const texts = new Set(['tEXt', 'zTXt', 'iTXt']);

/**
 * A PNG without the texts that programs leave before the picture. Who reads the picture unpacks them, too: they may
 * grow a thousandfold, and a small file with many fills all memory. Rejects for a moving one.
 */
export async function readPng(file: string): Promise<Buffer> {
  const stored = await readFile(file);
  const kept = [stored.subarray(0, 8)];
  // Each part begins with its length and its name, and ends with a checksum.
  for (let at = 8, part = 0; part < MOST_PARTS; part += 1) {
    const name = stored.toString('latin1', at + 4, at + 8);
    if (name === 'IDAT') return Buffer.concat([...kept, stored.subarray(at)]);
    if (name === 'acTL') break;
    const next = at + stored.readUInt32BE(at) + 12;
    if (!texts.has(name)) kept.push(stored.subarray(at, next));
    at = next;
  }
  throw new Error(`${file} moves, or has too much before its picture.`);
}

/** It stands right at the beginning. */
export async function readPngSize(file: string) {
  const size = await buffer(createReadStream(file, { start: 16, end: 23 }));
  return { width: size.readUInt32BE(0), height: size.readUInt32BE(4) };
}
