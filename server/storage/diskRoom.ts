import { statfsSync } from 'node:fs';
import { Refusal } from '../http/Refusal';

/** The embedded database waits for ever, and this process with it, once its log finds no room. */
const LEAST_ROOM = 64 * 1024 * 1024;

/** Whether so many bytes can be written to the folder's disk without filling it. */
export function hasRoom(folder: string, bytes = 0): boolean {
  const { bavail, bsize } = statfsSync(folder);
  return bavail * bsize - bytes >= LEAST_ROOM;
}

export const fullDisk = (folder: string) =>
  `The disk of ${folder} is too full: records need 64 MB of free room, and uploads 1.1 GB.`;

export function checkRoom(folder: string, bytes = 0) {
  if (hasRoom(folder, bytes)) return;
  console.error(fullDisk(folder));
  throw new Refusal(507, '保存する場所がいっぱいのため、いまは保存できません。お店にお知らせください。');
}
