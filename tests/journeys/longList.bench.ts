import type { Route } from 'playwright-core';
import { tables } from '../../app/schema';
import { screenIds } from '../../app/screens/screenIds';
import { budget } from '../../tools/bench/budget';
import { openSalon } from './openSalon';
import { logIn } from './person';

const salon = openSalon();

/** The service's own answer, with its first record many times over. */
const multiplied = (count: number) => async (route: Route) => {
  const response = await route.fetch();
  const [record] = (await response.json()) as { id: number; _meta: object }[];
  const many = Array.from({ length: count }, (_, index) => {
    const id = 100_000 + index;
    return { ...record, id, _meta: { ...record?._meta, id } };
  });
  await route.fulfill({ response, json: record ? many : [] });
};

budget('flicking through 1,000 rows: frames that take longer than 50 ms', 5, '%', async () => {
  const page = await salon.open('/favicon.ico');
  await page.route(`**/tables/${tables.ホーム画面.id}?*`, multiplied(1000));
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

budget('flicking through 200 coupons on a phone a quarter as quick: frames dropped', 20, '%', async () => {
  const { page, tap, arriveAt } = await logIn(salon, 'member@example.com');
  await page.route(`**/tables/${tables.クーポン.id}?*`, multiplied(200));
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await tap('クーポン', 'tab');
  await arriveAt('クーポン');
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(1500);
  const frames = page.evaluate(
    () =>
      new Promise<number[]>(resolve => {
        const times: number[] = [];
        const note = (time: number) => {
          times.push(time);
          if (time - times[0]! > 3500) resolve(times);
          else requestAnimationFrame(note);
        };
        requestAnimationFrame(note);
      }),
  );
  // As a wheel: a browser without a window scrolls nothing by made-up touches.
  const flick = { x: 195, y: 600, yDistance: -12_000, speed: 3000, gestureSourceType: 'mouse' } as const;
  await phone.send('Input.synthesizeScrollGesture', flick);
  const times = await frames;
  const due = (times.at(-1)! - times[0]!) / (1000 / 60);
  return 100 * Math.max(0, 1 - (times.length - 1) / due);
});
