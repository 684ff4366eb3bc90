import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { run } from './program';

function androidSdk(): string {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const usual = ['Android/Sdk', 'Library/Android/sdk'].map(place => path.join(homedir(), place));
  const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usual].find(place => place && existsSync(place));
  if (sdk) return sdk;
  throw new Error(
    'The Android SDK is missing: install Android Studio, or say where the SDK is in ANDROID_HOME.',
  );
}

/** Builds the Android app and starts it on the emulator or phone at hand, with a demo beside it. */
export async function android(): Promise<void> {
  const ANDROID_HOME = androidSdk();
  // The emulator's name for this machine. A phone needs this machine's address in the network.
  const { PORT = '4000', EXPO_PUBLIC_SERVER = `http://10.0.2.2:${PORT}` } = process.env;
  await Promise.all([
    run('node --import tsx server/main.ts demo', { EXPO_PUBLIC_SERVER }),
    run('expo run:android', { ANDROID_HOME, EXPO_PUBLIC_SERVER }),
  ]);
}
