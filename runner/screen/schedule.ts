/** Runs the task once after some milliseconds; the answer calls it off. */
export function scheduleTask(task: () => void, delay: number): () => void {
  const timer = setTimeout(task, delay);
  return () => clearTimeout(timer);
}

/** Runs the task after each interval, not at once; the answer stops it. */
export function scheduleRecurringTask(task: () => void, interval: number): () => void {
  const timer = setInterval(task, interval);
  return () => clearInterval(timer);
}
