import { accounts, toTemporaryDemoPassword } from './demo/members';
import { DEFAULT_PASSWORD } from './openService';
import { startServer } from './startServer';

const { env, argv } = process;
const port = env.PORT || '4000';
const { ADMIN_EMAIL: email, ADMIN_PASSWORD: password } = env;
/** Only who asks for a demo gets one: `server/main.ts demo`. */
const demoPassword = argv[2] === 'demo' ? env.DEMO_PASSWORD || DEFAULT_PASSWORD : undefined;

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
    administrator: email && password ? { email, password } : undefined,
  });
  const stop = () => void server.close().then(() => process.exit());
  process.on('SIGINT', stop).on('SIGTERM', stop);
  console.log(`\nOstrel runs on ${server.address}\n`);
  if (demoPassword) tellAccounts(demoPassword);
}

function tellAccounts(demoPassword: string) {
  console.log(`Log in with the password "${demoPassword}" as`);
  for (const [address, what] of Object.entries(accounts)) console.log(`  ${address.padEnd(24)}${what}`);
  console.log(`The temporary password is "${toTemporaryDemoPassword(demoPassword)}".\n`);
}

main().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken. Is Ostrel running already? Else set PORT.` : error.message);
  process.exit(1);
});
