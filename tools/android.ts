import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { run } from './program';

function androidSdk(): string {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const usual = ['Android/Sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'].map(place =>
    path.join(homedir(), place),
  );
  const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usual].find(
    place => place && existsSync(path.join(place, 'platform-tools')),
  );
  if (sdk) return sdk;
  throw new Error(
    'The Android SDK is missing: install it with Android Studio, or say where it is in ANDROID_HOME.',
  );
}

/** Builds the Android app and starts it on a phone or an emulator, with the server beside it. */
export async function android(): Promise<void> {
  const port = process.env.PORT ?? '4000';
  const sdk = androidSdk();
  // The phone then finds this machine's server under its own address.
  await run(`"${path.join(sdk, 'platform-tools/adb')}" reverse tcp:${port} tcp:${port}`);
  await Promise.all([
    run('node --import tsx server/main.ts'),
    run('expo run:android', { ANDROID_HOME: sdk, EXPO_PUBLIC_SERVER: `http://127.0.0.1:${port}` }),
  ]);
}
