import type { ReactElement } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { drawnByHand, drawnByRunner } from './noticeScreen';

/** The milliseconds until the screen stands in its final places. */
async function timeToDraw(screen: ReactElement): Promise<number> {
  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'display: flex; width: 390px; height: 844px';
  const root = createRoot(place);
  const start = performance.now();
  flushSync(() => root.render(screen));
  await Promise.resolve();
  place.getBoundingClientRect();
  const time = performance.now() - start;
  await new Promise(resolve => setTimeout(resolve));
  root.unmount();
  place.remove();
  return time;
}

/** By the runner and by hand in turns, so that both meet the same machine. */
async function compare(): Promise<number> {
  const [runner, hand] = [drawnByRunner(), drawnByHand()];
  const byRunner: number[] = [];
  const byHand: number[] = [];
  for (let run = 0; run < 300; run++) {
    byRunner.push(await timeToDraw(runner));
    byHand.push(await timeToDraw(hand));
  }
  return calm(byRunner) / calm(byHand);
}

/** The browser's clock is coarse, so many runs are added up: the warm ones that nothing held up. */
const calm = (times: readonly number[]): number =>
  times
    .slice(100)
    .toSorted((a, b) => a - b)
    .slice(0, 100)
    .reduce((sum, time) => sum + time, 0);

Object.assign(globalThis, { compare });
