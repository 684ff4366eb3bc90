import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import path from 'node:path';
import { runQuietly } from './program';

const { env } = process;

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'Google Chrome',
  'chrome.exe',
];

const folders = [
  ...(env.PATH ?? '').split(path.delimiter),
  '/Applications/Google Chrome.app/Contents/MacOS',
  '/Applications/Chromium.app/Contents/MacOS',
  `${env.ProgramFiles}/Google/Chrome/Application`,
  `${env.LOCALAPPDATA}/Google/Chrome/Application`,
];

/** Where Chromium or Chrome is: as CHROMIUM_PATH says, on the path, or where macOS and Windows put it. */
export function findChromium(): string | undefined {
  const places = folders.flatMap(folder => names.map(name => path.join(folder, name)));
  return env.CHROMIUM_PATH || places.find(place => existsSync(place));
}

function hasJapaneseFont(): boolean {
  return Boolean(spawnSync('fc-list', [':lang=ja']).stdout?.length);
}

/** Sees to it that Chromium is there, and as root on Debian installs it with a font for the app's texts. */
export async function provideChromium(): Promise<void> {
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    const missing = [
      ...(findChromium() ? [] : ['chromium']),
      ...(hasJapaneseFont() ? [] : ['fontconfig', 'fonts-noto-cjk']),
    ];
    if (missing.length) await installFromDebian(missing);
  }
  if (!findChromium()) {
    throw new Error(
      'The tests in a browser need Chrome or Chromium: install it, or say where it is in CHROMIUM_PATH. "npm run check" does without.',
    );
  }
}

async function installFromDebian(packages: string[]) {
  console.log(`Installing ${packages.join(', ')}, about a minute ...`);
  const apt = 'apt-get -o DPkg::Lock::Timeout=300';
  const { ok, output } = await runQuietly(
    `${apt} update && ${apt} install -y --no-install-recommends ${packages.join(' ')}`,
    { DEBIAN_FRONTEND: 'noninteractive' },
  );
  if (!ok) console.log(output);
}
