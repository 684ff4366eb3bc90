import { randomUUID } from 'node:crypto';
import { open, readdir, rename, rm, stat } from 'node:fs/promises';
import path from 'node:path';
import { DAY } from '../../runner/data/pure/dates';
import { isRecord } from '../../runner/data/pure/recordPaths';
import { readUpload } from './readUpload';

interface Content {
  /** Enough to tell what it is. */
  readonly beginning: Buffer;
  readonly size: number;
  readonly filename: string;
}

interface Upload {
  /** The name under which it is kept. */
  readonly url: string;
  readonly filename: string;
  readonly size: number;
}

/** Longer than the ending of any stored file. */
const UNFINISHED = '.unfinished-upload';

/**
 * Keeps the file in a request's body in the folder. `getEnding` refuses what is no such file, and `register` notes
 * it down. Its name appears only once all of the content stands behind it.
 */
export async function writeUpload(
  folder: string,
  body: Request['body'],
  getEnding: (content: Content) => string,
  register: (upload: Upload) => Promise<unknown>,
): Promise<Upload> {
  const name = randomUUID();
  const unfinished = path.join(folder, name + UNFINISHED);
  try {
    const content = await writeContent(unfinished, body);
    const { size, filename } = content;
    const upload = { url: name + getEnding(content), filename, size };
    await register(upload);
    await rename(unfinished, path.join(folder, upload.url));
    return upload;
  } catch (error) {
    await rm(unfinished, { force: true });
    throw error;
  }
}

/** Resolves once all of the content is on the disk. */
async function writeContent(file: string, body: Request['body']): Promise<Content> {
  const handle = await open(file, 'w');
  try {
    const content = readUpload(body);
    let beginning = Buffer.alloc(0);
    let size = 0;
    for (;;) {
      const { done, value } = await content.next();
      if (done) {
        await handle.sync();
        const filename = isRecord(value) && typeof value.filename === 'string' ? value.filename : '';
        return { beginning, size, filename };
      }
      if (beginning.length < 16) beginning = Buffer.concat([beginning, value.subarray(0, 16)]);
      size += value.length;
      await handle.writeFile(value);
    }
  } finally {
    await handle.close();
  }
}

async function findFiles(folder: string) {
  const files = await readdir(folder, { recursive: true, withFileTypes: true });
  const paths = files
    .filter(file => file.isFile())
    .map(({ parentPath, name }) => path.join(parentPath, name));
  const isUnfinished = (file: string) => file.endsWith(UNFINISHED);
  return { stored: paths.filter(file => !isUnfinished(file)), unfinished: paths.filter(isUnfinished) };
}

/** Removes what is stored. Uploads that are under way go on. */
export async function removeUploads(folder: string) {
  const { stored } = await findFiles(folder);
  await Promise.all(stored.map(file => rm(file, { force: true })));
}

/** Removes what killed servers have left. Another one may still write what is younger than a day. */
export async function removeHalfUploads(folder: string) {
  const { unfinished } = await findFiles(folder);
  for (const file of unfinished) {
    // It may have been finished meanwhile.
    const { mtimeMs } = await stat(file).catch(() => ({ mtimeMs: Infinity }));
    if (Date.now() - mtimeMs > DAY) await rm(file, { force: true });
  }
}
