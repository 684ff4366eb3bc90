import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const derive = promisify<string, Buffer, number, Buffer>(scrypt);
const LENGTH = 32;

/** The salt and the hash, joined by a dot. */
export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  const hash = await derive(password, salt, LENGTH);
  return `${salt.toString('base64url')}.${hash.toString('base64url')}`;
}

export async function isPassword(password: string, hashed: string | undefined): Promise<boolean> {
  const [salt = '', hash = ''] = (hashed ?? '').split('.');
  const found = await derive(password, Buffer.from(salt, 'base64url'), LENGTH);
  const wanted = Buffer.from(hash, 'base64url');
  return wanted.length === LENGTH && timingSafeEqual(found, wanted);
}
