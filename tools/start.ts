import { buildBrowserApp } from './buildBrowserApp';
import { run } from './program';

/** The app and its services on one address, with demo data. */
export async function start(): Promise<void> {
  await buildBrowserApp();
  await run('node --import tsx server/main.ts');
}
