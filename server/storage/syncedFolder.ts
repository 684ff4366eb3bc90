import { fsyncSync } from 'node:fs';
import { open, readdir } from 'node:fs/promises';
import path from 'node:path';
import { NodeFS } from '@electric-sql/pglite/nodefs';

/** What the library's own file system does with an open file. It leaves out to wait for the disk. */
interface FileSystem {
  readonly stream_ops: { fsync?: (file: { readonly nfd: number }) => void };
}

/** A folder for a database whose writes survive a power cut: they wait until they are on the disk. */
export class SyncedFolder extends NodeFS {
  override async init(...[database, options]: Parameters<NodeFS['init']>) {
    const { emscriptenOpts } = await super.init(database, options);
    const waitForDisk = ({ NODEFS }: { readonly NODEFS: unknown }) => {
      (NODEFS as FileSystem).stream_ops.fsync = ({ nfd }) => fsyncSync(nfd);
    };
    return {
      emscriptenOpts: { ...emscriptenOpts, preRun: [...(emscriptenOpts.preRun ?? []), waitForDisk] },
    };
  }
}

/** Resolves once all that lies in the folder is on the disk. */
export async function syncFiles(folder: string) {
  const names = await readdir(folder, { recursive: true });
  await Promise.all(
    names.map(async name => {
      const file = await open(path.join(folder, name));
      await file.sync().finally(() => file.close());
    }),
  );
}
