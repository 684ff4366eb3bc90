import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** A demo as a process of its own, as `npm start` runs it, on a free port. `address` waits until it answers. */
export function startProcess(dataDir: string, databaseURL = '') {
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts', 'demo'], {
    env: { ...process.env, HOST: '127.0.0.1', PORT: '0', DATA_DIR: dataDir, DATABASE_URL: databaseURL },
  });
  const address = new Promise<string>((resolve, reject) => {
    let output = '';
    server.stdout.on('data', text => {
      output += text;
      const found = /runs on (\S+)/.exec(output)?.[1];
      if (found) resolve(found);
    });
    server.stderr.on('data', text => (output += text));
    server.on('exit', () => reject(new Error(`The server did not start.\n${output}`)));
  });
  // Whoever ends it early needn't wait for its address.
  address.catch(() => undefined);

  const end = async (signal: NodeJS.Signals) => {
    if (server.exitCode === null && server.kill(signal)) await once(server, 'exit');
  };
  return { address, stop: () => end('SIGTERM'), kill: () => end('SIGKILL') };
}
