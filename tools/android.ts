import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { run, runQuietly } from './program';

function androidSdk(): string {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const usual = ['Android/Sdk', 'Library/Android/sdk'].map(place => path.join(homedir(), place));
  const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usual].find(place => place && existsSync(place));
  if (sdk) return sdk;
  throw new Error(
    'The Android SDK is missing: install Android Studio, or say where the SDK is in ANDROID_HOME.',
  );
}

/** The build looks for a JDK in the same two places. */
async function expectJdk(): Promise<void> {
  const { JAVA_HOME } = process.env;
  const compiler = JAVA_HOME ? path.join(JAVA_HOME, 'bin/javac') : 'javac';
  const { ok } = await runQuietly(`"${compiler}" -version`);
  if (!ok) throw new Error('A JDK is missing: install JDK 17, or say where it is in JAVA_HOME.');
}

/** Builds the Android app and starts it on the emulator or phone at hand, with a demo beside it. */
export async function android(): Promise<void> {
  const ANDROID_HOME = androidSdk();
  await expectJdk();
  // The emulator's name for this machine; the README says what a phone needs.
  const { PORT = '4000', EXPO_PUBLIC_SERVER = `http://10.0.2.2:${PORT}` } = process.env;
  await Promise.all([
    run('node --import tsx server/main.ts demo', { EXPO_PUBLIC_SERVER }),
    run('expo run:android', { ANDROID_HOME, EXPO_PUBLIC_SERVER }),
  ]);
}
