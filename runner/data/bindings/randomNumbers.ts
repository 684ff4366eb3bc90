/** A number from 0 to 1 that follows from the seed and the key alone. */
export function getSeededFraction(seed: number, key: string): number {
  let hash = Math.floor(seed * 0xffffffff);
  for (let index = 0; index < key.length; index++) {
    hash = Math.imul(hash ^ key.charCodeAt(index), 0x01000193);
  }
  // Spreads what the last characters changed over all bits.
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35);
  return ((hash ^ (hash >>> 16)) >>> 0) / 0x100000000;
}
