import { unlinkSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import path from 'node:path';

/**
 * Holds the folder for this process until the returned function is called. The lock is a socket, so
 * the system itself lets go of it when the process ends, however it ends.
 */
export async function holdFolder(folder: string): Promise<() => void> {
  const socket = addressIn(folder);
  const lock = createServer(connection => connection.destroy()).unref();
  const taken = () =>
    new Promise<boolean>((resolve, reject) => {
      lock.once('error', (error: NodeJS.ErrnoException) =>
        error.code === 'EADDRINUSE' ? resolve(false) : reject(error),
      );
      lock.listen(socket, () => resolve(true));
    });
  if (!(await taken())) {
    if (await isAnswered(socket)) {
      throw new Error(
        `Another Ostrel server uses the folder ${folder}. Stop it first, or set another DATA_DIR.`,
      );
    }
    unlinkSync(socket);
    if (!(await taken())) throw new Error(`Another Ostrel server has just taken the folder ${folder}.`);
  }
  return () => lock.close();
}

/** Relative, since the system takes only short paths here. */
const addressIn = (folder: string) =>
  process.platform === 'win32'
    ? path.join('\\\\.\\pipe', path.resolve(folder))
    : path.relative('', path.join(folder, 'in-use'));

const isAnswered = (socket: string) =>
  new Promise<boolean>(resolve => {
    const connection = connect(socket, () => {
      connection.destroy();
      resolve(true);
    });
    connection.on('error', () => resolve(false));
  });
