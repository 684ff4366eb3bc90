import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import path from 'node:path';
import { runQuietly } from './program';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Where Chromium is: as CHROMIUM_PATH says, or else on the path. */
export function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const places = folders.flatMap(folder => names.map(name => path.join(folder, name)));
  return process.env.CHROMIUM_PATH || places.find(place => existsSync(place));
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
      'The journeys need the browser Chromium: install it, or say where it is in CHROMIUM_PATH.',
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
