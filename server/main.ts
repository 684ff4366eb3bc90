import { accounts, toTemporaryDemoPassword } from './demo/members';
import { DEFAULT_PASSWORD } from './openService';
import { startServer } from './startServer';

const { env } = process;
const port = env.PORT || '4000';
const demoPassword = env.DEMO_PASSWORD || DEFAULT_PASSWORD;

// The shops' days begin and end in Japan, wherever this machine is.
env.TZ = 'Asia/Tokyo';

async function main() {
  const server = await startServer({
    port: Number(port),
    host: env.HOST || undefined,
    dataDir: env.DATA_DIR || '.data',
    publicAddress: env.EXPO_PUBLIC_SERVER?.replace(/\/$/, '') || undefined,
    databaseURL: env.DATABASE_URL,
    demoPassword,
  });
  const stop = () => void server.close().then(() => process.exit());
  process.on('SIGINT', stop).on('SIGTERM', stop);
  console.log(`\nOstrel runs on ${server.address}\n`);
  if (server.hasDemoData) tellAccounts();
}

function tellAccounts() {
  console.log(`Log in with the password "${demoPassword}" as`);
  for (const [address, what] of Object.entries(accounts)) console.log(`  ${address.padEnd(24)}${what}`);
  console.log(`The temporary password is "${toTemporaryDemoPassword(demoPassword)}".\n`);
}

main().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken. Is Ostrel running already? Else set PORT.` : error.message);
  process.exit(1);
});
