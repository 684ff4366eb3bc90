import { chromium } from 'playwright-core';
import { budget } from '../../tools/bench/budget';
import { findChromium } from '../../tools/chromium';
import { bundle } from '../bundle';

const file = '.cache/drawing.js';

budget('a screen drawn by the runner, against the same one written by hand', 1.3, '×', async () => {
  await bundle('tests/drawing/page.tsx', file);
  const executablePath = findChromium();
  const browser = await chromium.launch(executablePath ? { executablePath } : {});
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.setContent('<!doctype html>');
    await page.addScriptTag({ path: file });
    return await page.evaluate<number>('compare()');
  } finally {
    await browser.close();
  }
});
