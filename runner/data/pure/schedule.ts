/** What is kept fresh, or got no answer, is asked for again so often. */
export const POLL_INTERVAL = 10_000;

/** Runs the task once after `delay` milliseconds. Returns how to cancel it. */
export function scheduleTask(task: () => void, delay: number): () => void {
  const timer = setTimeout(task, delay);
  return () => clearTimeout(timer);
}

/** In milliseconds; by then the screen shows that a person waits for. */
const REST = 500;

/** Puts off what nobody waits for. Returns how to cancel it. */
export const later = (task: () => void): (() => void) => scheduleTask(task, REST);

/** Runs the task after each interval, not at once. Returns how to stop. */
export function scheduleRecurringTask(task: () => void, interval: number): () => void {
  const timer = setInterval(task, interval);
  return () => clearInterval(timer);
}

/** Runs the task when nothing else is to be done. Some browsers don't tell: there it waits for a second. */
function whenIdle(task: () => void): void {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task);
  else setTimeout(task, 1000);
}

/** Does one task after the other, from `delay` milliseconds on, while nothing else is to be done. Returns how to stop. */
export function scheduleInIdleTime(tasks: readonly (() => void)[], delay: number): () => void {
  const open = [...tasks];
  const goOn = () => {
    const task = open.shift();
    if (!task) return;
    task();
    whenIdle(goOn);
  };
  const stop = scheduleTask(() => whenIdle(goOn), delay);
  return () => {
    stop();
    open.length = 0;
  };
}
