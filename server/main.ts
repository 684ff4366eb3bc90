import { accounts, toTemporaryDemoPassword } from './demo/members';
import { DEFAULT_PASSWORD } from './openService';
import { startServer } from './start';

const {
  PORT = '4000',
  HOST,
  DATA_DIR = '.data',
  DATABASE_URL,
  DEMO_PASSWORD = DEFAULT_PASSWORD,
} = process.env;

// The shops' days begin and end in Japan, wherever this machine is.
process.env.TZ = 'Asia/Tokyo';

async function main() {
  const server = await startServer({
    port: Number(PORT),
    host: HOST,
    dataDir: DATA_DIR,
    databaseURL: DATABASE_URL,
    demoPassword: DEMO_PASSWORD,
  });
  const stop = () => void server.close().then(() => process.exit());
  process.on('SIGINT', stop).on('SIGTERM', stop);

  const list = Object.entries(accounts).map(([address, what]) => `  ${address.padEnd(24)}${what}`);
  console.log(`
Ostrel runs on ${server.address}

Log in with the password "${DEMO_PASSWORD}" as
${list.join('\n')}
The temporary password is "${toTemporaryDemoPassword(DEMO_PASSWORD)}".
`);
}

main().catch((error: NodeJS.ErrnoException) => {
  const taken =
    error.code === 'EADDRINUSE' && `Port ${PORT} is taken. Is Ostrel running already? Else set PORT.`;
  console.error(taken || error);
  process.exit(1);
});
