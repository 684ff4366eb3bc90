import type { Route } from 'playwright-core';
import { tables } from '../../app/schema';
import { screenIds } from '../../app/screens/screenIds';
import { budget } from '../../tools/bench/budget';
import { openSalon } from './openSalon';

const salon = openSalon();
const ROWS = 1000;

/** The service's own answer, with its first record many times over. */
async function multiply(route: Route) {
  const response = await route.fetch();
  const [record] = (await response.json()) as { id: number; _meta: object }[];
  const many = Array.from({ length: ROWS }, (_, index) => {
    const id = 100_000 + index;
    return { ...record, id, _meta: { ...record?._meta, id } };
  });
  await route.fulfill({ response, json: record ? many : [] });
}

budget('flicking through 1,000 rows: frames that take longer than 50 ms', 5, '%', async () => {
  const page = await salon.open('/favicon.ico');
  await page.route(`**/tables/${tables.ホーム画面.id}?*`, multiply);
  await page.goto(new URL(`/?screen=${screenIds.ホーム}`, page.url()).href);
  const scrolled = await page.waitForFunction(() =>
    [...document.querySelectorAll('div')].find(({ scrollHeight }) => scrollHeight > 50_000),
  );
  const frames = await scrolled.evaluate(
    view =>
      new Promise<number[]>(resolve => {
        const times = [performance.now()];
        const flick = () => {
          view!.scrollTop += 400;
          times.push(performance.now());
          const isAtEnd = view!.scrollTop + view!.clientHeight > view!.scrollHeight - 10;
          if (isAtEnd) resolve(times.slice(1).map((time, index) => time - times[index]!));
          else requestAnimationFrame(flick);
        };
        requestAnimationFrame(flick);
      }),
  );
  return (100 * frames.filter(time => time > 50).length) / frames.length;
});
