import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { openNetwork } from '../runner/data/testing/openNetwork';
import { startProcess } from '../server/testing/startProcess';
import { makeTestDatabase } from '../server/testing/testDatabase';

/** The real server with data of its own, in reach of the test that starts it. */
export async function startServer() {
  openNetwork();
  const folder = mkdtempSync(path.join(tmpdir(), 'ostrel-test-'));
  const { databaseURL, drop } = await makeTestDatabase();
  const server = startProcess(folder, databaseURL);
  const stop = async () => {
    await server.stop();
    await drop();
    rmSync(folder, { recursive: true, force: true });
  };
  try {
    return { address: await server.address, stop };
  } catch (error) {
    await stop();
    throw error;
  }
}
