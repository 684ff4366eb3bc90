import { Refusal } from './Refusal';

/** Lets so many of the works run at once. The others wait, in their order; who finds too many waiting is refused. */
export function atMost(count: number, mostWaiting = Infinity) {
  const waiting: (() => void)[] = [];
  let running = 0;
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    if (running < count) {
      running += 1;
    } else if (waiting.length < mostWaiting) {
      await new Promise<void>(resolve => waiting.push(resolve));
    } else {
      throw new Refusal(503, '混み合っています。少し待ってからお試しください。');
    }
    try {
      return await work();
    } finally {
      // Whoever waits longest takes over the place.
      const next = waiting.shift();
      if (next) next();
      else running -= 1;
    }
  };
}
