import { randomUUID } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

/** The system cuts off longer addresses of sockets without a word. */
const LONGEST_ADDRESS = 103;

/**
 * Holds the folder for this process until the returned function is called. The lock is a socket, so
 * the system itself lets go of it when the process ends, however it ends.
 */
export async function lockFolder(folder: string): Promise<() => void> {
  const address = addressIn(folder);
  const name = randomUUID();
  const lock = createServer(connection => connection.end(name)).unref();
  const listen = () =>
    new Promise<boolean>((resolve, reject) => {
      lock.once('error', (error: NodeJS.ErrnoException) =>
        error.code === 'EADDRINUSE' ? resolve(false) : reject(error),
      );
      lock.listen(address, () => resolve(true));
    });
  const isTaken = new Error(
    `Another Ostrel server uses the folder ${folder}. Stop it first, or set another DATA_DIR.`,
  );
  if (await listen()) return () => lock.close();
  if (await askHolder(address)) throw isTaken;

  // A killed process has left this. Where several clear it away at once, the last one's lock remains.
  rmSync(address, { force: true });
  if (!(await listen())) throw isTaken;
  await wait(100);
  // Closing this one would clear away the other's.
  if ((await askHolder(address)) !== name) throw isTaken;
  return () => lock.close();
}

function addressIn(folder: string): string {
  const whole = path.resolve(folder, 'in-use');
  if (process.platform === 'win32') return path.join('\\\\.\\pipe', whole);
  const fromHere = path.relative('', whole);
  const address = fromHere.length < whole.length ? fromHere : whole;
  if (Buffer.byteLength(address) <= LONGEST_ADDRESS) return address;
  throw new Error(`The path of the folder ${folder} is too long. Set another DATA_DIR.`);
}

/** The name of the lock that answers at the address; "" when none does. */
const askHolder = (address: string) =>
  new Promise<string>(resolve => {
    let name = '';
    connect(address)
      // A process that stands still holds the folder too.
      .setTimeout(3000, () => resolve('unknown'))
      .on('data', data => (name += data.toString()))
      .on('error', () => resolve(''))
      .on('close', () => resolve(name));
  });
