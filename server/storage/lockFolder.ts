import { readdirSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import path from 'node:path';

/** The system cuts off longer addresses of sockets without a word. */
const LONGEST_ADDRESS = 103;

const NAME = 'in-use-';

/**
 * Holds the folder for this process until the returned function is called. A lock is a socket, so the system
 * itself lets go of it when the process ends, however it ends. Each has a number of its own: first it is there,
 * then it looks for others. So of two that start at once at least one sees the other, and gives way.
 */
export async function lockFolder(folder: string): Promise<() => void> {
  const isTaken = new Error(
    `Another Ostrel server uses the folder ${folder}. Stop it first, or set another DATA_DIR.`,
  );
  const left = findLocks(folder);
  if (await isAnyHeld(left)) throw isTaken;
  const own = addressOf(folder, Math.max(0, ...left.map(toNumber)) + 1);
  const lock = createServer(connection => connection.end()).unref();
  const isFree = await new Promise<boolean>((resolve, reject) => {
    lock.once('error', (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' ? resolve(false) : reject(error),
    );
    lock.listen(own, () => resolve(true));
  });
  if (!isFree) throw isTaken;
  const others = findLocks(folder).filter(address => address !== own);
  if (await isAnyHeld(others)) {
    lock.close();
    throw isTaken;
  }
  // Killed processes have left these.
  for (const address of others) rmSync(address, { force: true });
  return () => lock.close();
}

/** On Windows a lock leaves no file, and none that is held can be taken a second time. */
const findLocks = (folder: string) =>
  readdirSync(folder)
    .filter(name => name.startsWith(NAME))
    .map(name => addressOf(folder, toNumber(name)));

const toNumber = (address: string) => Number(address.slice(address.lastIndexOf(NAME) + NAME.length));

function addressOf(folder: string, number: number): string {
  const whole = path.resolve(folder, `${NAME}${number}`);
  if (process.platform === 'win32') return path.join('\\\\.\\pipe', whole);
  const fromHere = path.relative('', whole);
  const address = fromHere.length < whole.length ? fromHere : whole;
  if (Buffer.byteLength(address) <= LONGEST_ADDRESS) return address;
  throw new Error(`The path of the folder ${folder} is too long. Set another DATA_DIR.`);
}

const isAnyHeld = async (addresses: readonly string[]) =>
  (await Promise.all(addresses.map(isHeld))).includes(true);

const isHeld = (address: string) =>
  new Promise<boolean>(resolve => {
    const connection = connect(address);
    const end = (held: boolean) => {
      connection.destroy();
      resolve(held);
    };
    connection
      // A process that stands still holds the folder too.
      .setTimeout(3000, () => end(true))
      .on('connect', () => end(true))
      .on('error', () => end(false));
  });
