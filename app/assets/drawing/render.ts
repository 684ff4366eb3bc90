import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import type { Picture } from './picture';

/** Writes each picture as a PNG with a palette of its own, a quarter of the size of a full-colour one. */
export async function render(pictures: readonly Picture[], folder: string): Promise<void> {
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch({
    executablePath: process.env['CHROMIUM_PATH'] ?? '/usr/bin/chromium',
    args: ['--no-sandbox'],
  });
  for (const { name, width, height, density = 3, art } of pictures) {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: density });
    await page.setContent(
      `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${art}</svg>`,
    );
    const shot = await page.screenshot({ omitBackground: true });
    await page.close();
    const file = join(folder, `${name}.png`);
    const seeThrough =
      execFileSync('convert', ['png:-', '-format', '%[opaque]', 'info:'], { input: shot }).toString() ===
      'false';
    // A palette knows only clear or solid, which would fray the edges of a see-through picture.
    const target = seeThrough ? `png32:${file}` : `png8:${file}`;
    execFileSync(
      'convert',
      ['png:-', '-strip', '+dither', '-colors', '200', '-define', 'png:compression-level=9', target],
      {
        input: shot,
      },
    );
  }
  await browser.close();
}
