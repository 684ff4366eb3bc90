import { createUuid } from './createUuid';
import { storage } from './storage';

const key = 'DEVICE_ID';
let known: Promise<string> | undefined;

/** A random id of this installation, made when first asked for. */
export const deviceId = (): Promise<string> => (known ??= readOrMake());

async function readOrMake(): Promise<string> {
  const kept = await storage.read(key);
  if (kept) return kept;
  const made = createUuid();
  await storage.write(key, made);
  return made;
}
