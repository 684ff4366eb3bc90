import { run } from './program';

/** A demo and Expo's development server, both reloading what changes. */
export async function dev(): Promise<void> {
  const server = `http://127.0.0.1:${process.env.PORT ?? 4000}`;
  await Promise.all([
    run('node --watch --import tsx server/main.ts demo'),
    run('expo start --web --localhost', { EXPO_PUBLIC_SERVER: server }),
  ]);
}
