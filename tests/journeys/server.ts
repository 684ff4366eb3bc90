import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer, type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address() as AddressInfo;
  probe.close();
  return port;
}

/** Any reply counts: the browser app may not be built. */
const answers = (address: string): Promise<boolean> =>
  fetch(address).then(
    () => true,
    () => false,
  );

/** The real server on a port and with data of its own, as `npm start` runs it. */
export async function startServer() {
  const port = await freePort();
  const folder = mkdtempSync(path.join(tmpdir(), 'ostrel-journey-'));
  const address = `http://127.0.0.1:${port}`;
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    env: { ...process.env, HOST: '127.0.0.1', PORT: String(port), DATA_DIR: folder, DATABASE_URL: '' },
  });
  let output = '';
  server.stdout.on('data', text => (output += text));
  server.stderr.on('data', text => (output += text));

  const stop = async () => {
    if (server.exitCode === null && server.kill()) await once(server, 'exit');
    rmSync(folder, { recursive: true, force: true });
  };
  for (const begun = Date.now(); !(await answers(address));) {
    if (server.exitCode !== null || Date.now() - begun > 60_000) {
      await stop();
      throw new Error(`The server did not start.\n${output}`);
    }
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  return { address, stop };
}
