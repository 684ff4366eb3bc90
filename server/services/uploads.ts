import { randomUUID } from 'node:crypto';
import { readdir, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { Hono } from 'hono';
import { readBody } from '../http/readBody';
import { Refusal } from '../http/Refusal';
import type { Env, Service } from '../service';

/** The app refuses larger files before it sends them. */
const MOST_BYTES = 50 * 1024 * 1024;

/** What a request with the largest file may hold: base64 takes four characters for three bytes. */
export const LONGEST_UPLOAD = Math.ceil(MOST_BYTES / 3) * 4 + 10_000;

/** What the bytes of a picture begin with, by the ending that its file gets. */
const pictures = {
  png: /^\x89PNG/,
  jpg: /^\xff\xd8\xff/,
  gif: /^GIF8/,
  webp: /^RIFF....WEBP/s,
  heic: /^....ftyp(heic|heix|mif1)/s,
  avif: /^....ftypavif/s,
};

function getPictureEnding(data: Buffer): string {
  const beginning = data.toString('latin1', 0, 16);
  const found = Object.entries(pictures).find(([, pattern]) => pattern.test(beginning));
  if (!found) throw new Refusal(400, 'この画像は使えません。別の写真を選んでください。');
  return `.${found[0]}`;
}

/** Longer than the ending of any stored file. */
const UNFINISHED = '.unfinished-upload';

const getFileEnding = (filename: string) => /\.[a-z0-9]{1,10}$/i.exec(filename)?.[0].toLowerCase() ?? '';

/** Takes pictures and files of signed-in members, and keeps them under names of its own. */
export function uploadRoutes({ uploads }: Service) {
  const keep = (folder: 'images' | 'files', getEnding: (data: Buffer, filename: string) => string) =>
    new Hono<Env>().post('/', async c => {
      if (!c.get('requester').user) throw new Refusal(401, 'ログインしてください。');
      const body = await readBody(c);
      if (typeof body.data !== 'string') throw new Refusal(400, '"data" must hold the content as base64.');
      const data = Buffer.from(body.data, 'base64');
      if (data.length > MOST_BYTES) throw new Refusal(413, 'ファイルが大きすぎます。50MBまで送れます。');
      const filename = typeof body.filename === 'string' ? body.filename : '';
      const url = `${randomUUID()}${getEnding(data, filename)}`;
      const file = path.join(uploads, folder, url);
      // The name appears only once all of the content stands behind it.
      await writeFile(file + UNFINISHED, data, { flush: true });
      await rename(file + UNFINISHED, file);
      return c.json({ url, filename, size: data.length }, 201);
    });
  return new Hono<Env>().route('/images', keep('images', getPictureEnding)).route(
    '/files',
    keep('files', (_, filename) => getFileEnding(filename)),
  );
}

/** Removes what is stored. Uploads that are under way go on. */
export async function removeUploads(uploads: string) {
  const files = await readdir(uploads, { recursive: true, withFileTypes: true });
  const stored = files.filter(file => file.isFile() && !file.name.endsWith(UNFINISHED));
  await Promise.all(stored.map(({ parentPath, name }) => rm(path.join(parentPath, name), { force: true })));
}
