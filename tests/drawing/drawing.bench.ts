import { chromium } from 'playwright-core';
import { budget } from '../../tools/bench/budget';
import { findChromium } from '../../tools/chromium';
import { runQuietly } from '../../tools/program';

const bundle = '.cache/drawing.js';

/** As the browser app is built: its files before the phone's, and React without its checks. */
const options = [
  '--bundle --minify --jsx=automatic --log-level=error --loader:.js=jsx --loader:.ttf=dataurl --loader:.png=dataurl',
  '--alias:react-native=react-native-web --main-fields=browser,module,main',
  '--resolve-extensions=.web.tsx,.web.ts,.web.js,.tsx,.ts,.js,.json',
  `--define:process.env.NODE_ENV='"production"' --define:process.env.EXPO_OS='"web"' --define:__DEV__=false`,
  `--define:process.env='{}' --define:global=globalThis`,
];

budget('a screen drawn by the runner, against the same one written by hand', 1.3, '×', async () => {
  const { ok, output } = await runQuietly(
    `esbuild tests/drawing/page.tsx ${options.join(' ')} --outfile=${bundle}`,
  );
  if (!ok) throw new Error(output);
  const executablePath = findChromium();
  const browser = await chromium.launch(executablePath ? { executablePath } : {});
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.setContent('<!doctype html>');
    await page.addScriptTag({ path: bundle });
    return await page.evaluate<number>('compare()');
  } finally {
    await browser.close();
  }
});
