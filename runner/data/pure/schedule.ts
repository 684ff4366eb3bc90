/** What is kept fresh, or got no answer, is asked for again so often. */
export const POLL_INTERVAL = 10_000;
/** Inputs store what was typed after this pause, so code that reads them waits as long first. */
export const DEBOUNCE_TIME = 200;

/** Runs the task once after `delay` milliseconds. Returns how to cancel it. */
export function scheduleTask(task: () => void, delay: number): () => void {
  const timer = setTimeout(task, delay);
  return () => clearTimeout(timer);
}

/** Puts off what nobody waits for until the screen shows that a person does wait for. Returns how to cancel it. */
export const later = (task: () => void): (() => void) => scheduleTask(task, 500);

/** Runs the task after each interval, not at once. Returns how to stop. */
export function scheduleRecurringTask(task: () => void, interval: number): () => void {
  const timer = setInterval(task, interval);
  return () => clearInterval(timer);
}

export const sleep = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

/** Waits as long as the visit lasts; false when it ends before. */
export const staysFor = (visit: AbortSignal, milliseconds: number) =>
  new Promise<boolean>(resolve => {
    const leave = () => {
      clearTimeout(timer);
      resolve(false);
    };
    const timer = setTimeout(() => {
      visit.removeEventListener('abort', leave);
      resolve(true);
    }, milliseconds);
    if (visit.aborted) leave();
    else visit.addEventListener('abort', leave);
  });

/** Waits until the condition holds; false when it doesn't within `timeout` milliseconds. */
export async function waitUntil(holds: () => boolean, timeout: number): Promise<boolean> {
  const end = Date.now() + timeout;
  while (!holds()) {
    if (Date.now() > end) return false;
    await sleep(50);
  }
  return true;
}

/** What the work brings; rejects when it takes longer. */
export async function inTime<T>(work: Promise<T>, timeout: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`Nothing came within ${timeout} ms`)), timeout);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}
