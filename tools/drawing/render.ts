import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';
import type { Picture } from './picture';
import { writeSvg } from './writeSvg';

const convert = (png: Buffer, ...steps: string[]): string =>
  execFileSync('convert', ['png:-', ...steps], { input: png }).toString();

/** Few colours make a small file; in flat drawings nobody sees the difference. */
function save(png: Buffer, file: string): void {
  const fewColours = ['-strip', '+dither', '-colors', '200'];
  const solid = convert(png, '-format', '%[opaque]', 'info:') === 'true';
  // A palette knows only clear or solid, which would fray the edges of a see-through picture.
  if (!solid) convert(png, ...fewColours, `png32:${file}`);
  // White has to stay pure, or the picture shows as a pale box on a white page.
  else convert(png, ...fewColours, '-fuzz', '1%', '-fill', 'white', '-opaque', 'white', `png8:${file}`);
}

export async function render(pictures: readonly Picture[], folder: string): Promise<void> {
  const browser = await chromium.launch({
    executablePath: findChromium()!,
    args: ['--no-sandbox'],
  });
  for (const { name, width, height, density = 3, art } of pictures) {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: density });
    await page.setContent(
      `<body style="margin:0"><svg width="${width}" height="${height}" style="display:block">${writeSvg(art)}</svg></body>`,
    );
    save(await page.screenshot({ omitBackground: true }), join(folder, `${name}.png`));
    await page.close();
  }
  await browser.close();
}
