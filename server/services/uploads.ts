import { randomUUID } from 'node:crypto';
import { open, readdir, rename, rm } from 'node:fs/promises';
import path from 'node:path';
import { Hono } from 'hono';
import sql from 'sql-template-tag';
import { isRecord } from '../../runner/data/pure/recordPaths';
import { atMost } from '../http/atMost';
import { Refusal } from '../http/Refusal';
import type { Env, Service } from '../service';
import type { Query } from '../storage/database';
import { checkRoom } from '../storage/diskRoom';
import { LONGEST_UPLOAD, readUpload, tooLarge } from './readUpload';

/** Whose the stored files are. */
export const uploads = sql`
  name text primary key,
  user_id integer references "Users" on delete set null,
  size bigint not null`;

/** The bytes that a member may store; administrators fill no disk on purpose. */
const MOST_OF_A_MEMBER = 1024 ** 3;

async function checkTotal(query: Query, userId: number) {
  const [{ total } = { total: 0 }] = await query<{ total: number }>(
    sql`select coalesce(sum(size), 0)::float8 total from server.uploads where user_id = ${userId}`,
  );
  if (total >= MOST_OF_A_MEMBER) throw new Refusal(413, '保存できる量を超えています。');
}

/** What the bytes of a picture begin with, by the ending that its file gets. */
const pictures = {
  png: /^\x89PNG/,
  jpg: /^\xff\xd8\xff/,
  gif: /^GIF8/,
  webp: /^RIFF....WEBP/s,
  heic: /^....ftyp(heic|heix|mif1)/s,
  avif: /^....ftypavif/s,
};

function getPictureEnding(beginning: Buffer): string {
  const text = beginning.toString('latin1', 0, 16);
  const found = Object.entries(pictures).find(([, pattern]) => pattern.test(text));
  if (!found) throw new Refusal(400, 'この画像は使えません。別の写真を選んでください。');
  return `.${found[0]}`;
}

const getFileEnding = (filename: string) => /\.[a-z0-9]{1,10}$/i.exec(filename)?.[0].toLowerCase() ?? '';

/** Longer than the ending of any stored file. */
const UNFINISHED = '.unfinished-upload';

interface Written {
  /** Enough of the content to tell what it is. */
  readonly beginning: Buffer;
  readonly size: number;
  readonly filename: string;
}

/** Resolves once all of the content is on the disk. */
async function writeContent(file: string, body: Request['body']): Promise<Written> {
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

/** Takes pictures and files of signed-in members, and keeps them under names of its own. */
export function uploadRoutes({ database, uploadFolder }: Service) {
  /** One member's slow line keeps nobody else waiting. */
  const turns = new Map<number, ReturnType<typeof atMost>>();
  const takeTurns = (userId: number) => {
    const own = turns.get(userId) ?? atMost(2);
    turns.set(userId, own);
    return own;
  };

  const keep = (kind: 'images' | 'files', getEnding: (written: Written) => string) =>
    new Hono<Env>().post('/', async c => {
      const { user, isAdministrator } = c.get('requester');
      if (!user) throw new Refusal(401, 'ログインしてください。');
      if (!isAdministrator) await checkTotal(database.query, user.id);
      const length = Number(c.req.header('Content-Length') ?? 0);
      if (length > LONGEST_UPLOAD) throw tooLarge();
      checkRoom(uploadFolder, length);
      const folder = path.join(uploadFolder, kind);
      const unfinished = path.join(folder, `${randomUUID()}${UNFINISHED}`);
      try {
        const written = await takeTurns(user.id)(() => writeContent(unfinished, c.req.raw.body));
        const { size, filename } = written;
        const url = `${randomUUID()}${getEnding(written)}`;
        await database.write(query =>
          query(sql`insert into server.uploads values (${url}, ${user.id}, ${size})`),
        );
        // The name appears only once all of the content stands behind it.
        await rename(unfinished, path.join(folder, url));
        return c.json({ url, filename, size }, 201);
      } catch (error) {
        await rm(unfinished, { force: true });
        throw error;
      }
    });

  return new Hono<Env>()
    .route(
      '/images',
      keep('images', ({ beginning }) => getPictureEnding(beginning)),
    )
    .route(
      '/files',
      keep('files', ({ filename }) => getFileEnding(filename)),
    );
}

/** Removes what is stored. Uploads that are under way go on. */
export async function removeUploads(uploadFolder: string) {
  const files = await readdir(uploadFolder, { recursive: true, withFileTypes: true });
  const stored = files.filter(file => file.isFile() && !file.name.endsWith(UNFINISHED));
  await Promise.all(stored.map(({ parentPath, name }) => rm(path.join(parentPath, name), { force: true })));
}
