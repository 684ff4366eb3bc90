import { budget } from '../../tools/bench/budget';
import { openSalon } from './openSalon';

const salon = openSalon();

budget('first load of the browser app, compressed, without pictures', 350, 'KB', async () => {
  const page = await salon.open();
  await page.waitForLoadState('networkidle');
  const sizes = await page.evaluate(() =>
    (performance.getEntries() as PerformanceResourceTiming[])
      .filter(({ entryType, name }) => entryType === 'navigation' || /\.(js|css|ttf|woff2?)$/.test(name))
      .map(entry => entry.encodedBodySize),
  );
  return sizes.reduce((sum, size) => sum + size, 0) / 1024;
});
