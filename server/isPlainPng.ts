import { createReadStream } from 'node:fs';
import { buffer } from 'node:stream/consumers';

/** In bytes, of what stands before the picture. */
const LONGEST_BEGINNING = 100_000;

/** In bytes, of all packed texts. What programs note down about a picture is shorter. */
const MOST_PACKED = 1_000;

/**
 * Whether a PNG holds few packed texts before its picture. Who reads the picture unpacks them, too: they may grow a
 * thousandfold, and a small file with many fills all memory.
 */
export async function isPlainPng(file: string): Promise<boolean> {
  const read = await buffer(createReadStream(file, { end: LONGEST_BEGINNING }));
  let packed = 0;
  // Each part begins with its length and its name, and ends with a checksum.
  for (let at = 8; at + 8 < read.length; at += read.readUInt32BE(at) + 12) {
    const name = read.toString('latin1', at + 4, at + 8);
    if (name === 'IDAT') return packed <= MOST_PACKED;
    const isPacked = name === 'zTXt' || (name === 'iTXt' && read[read.indexOf(0, at + 8) + 1] !== 0);
    if (isPacked) packed += read.readUInt32BE(at);
  }
  return false;
}
