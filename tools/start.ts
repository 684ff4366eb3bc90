import { buildBrowserApp } from './buildBrowserApp';
import { run } from './program';

/** The app and its services on one address: a demo, unless an administrator is named for a salon of one's own. */
export async function start(): Promise<void> {
  await buildBrowserApp();
  const { ADMIN_EMAIL, ADMIN_PASSWORD } = process.env;
  await run(`node --import tsx server/main.ts ${ADMIN_EMAIL || ADMIN_PASSWORD ? '' : 'demo'}`);
}
