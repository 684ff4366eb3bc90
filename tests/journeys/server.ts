import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

/** The real server on a port and with data of its own, as `npm start` runs it. */
export async function startServer() {
  const folder = mkdtempSync(path.join(tmpdir(), 'ostrel-journey-'));
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    env: { ...process.env, HOST: '127.0.0.1', PORT: '0', DATA_DIR: folder, DATABASE_URL: '' },
  });
  let output = '';
  server.stdout.on('data', text => (output += text));
  server.stderr.on('data', text => (output += text));

  const stop = async () => {
    if (server.exitCode === null && server.kill()) await once(server, 'exit');
    rmSync(folder, { recursive: true, force: true });
  };
  // It tells its address once it answers. Any other server there is might be somebody else's.
  for (const begun = Date.now(); ;) {
    const address = /runs on (\S+)/.exec(output)?.[1];
    if (address) return { address, stop };
    if (server.exitCode !== null || Date.now() - begun > 60_000) {
      await stop();
      throw new Error(`The server did not start.\n${output}`);
    }
    await new Promise(resolve => setTimeout(resolve, 100));
  }
}
