import { statfsSync } from 'node:fs';
import { Refusal } from '../http/Refusal';

/** The embedded database waits for ever, and this process with it, once its log finds no room. */
const LEAST_ROOM = 64 * 1024 * 1024;

/** Refuses to write so many bytes to the folder's disk when it is nearly full. */
export function checkRoom(folder: string, bytes = 0) {
  const { bavail, bsize } = statfsSync(folder);
  if (bavail * bsize - bytes >= LEAST_ROOM) return;
  console.error(`The disk of the folder ${folder} is full: nothing is stored until it has room again.`);
  throw new Refusal(507, '保存する場所がいっぱいのため、いまは保存できません。お店にお知らせください。');
}
