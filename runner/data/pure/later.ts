/** In milliseconds; by then the screen shows that a person waits for. */
const REST = 500;

/** Puts off what nobody waits for. Returns how to cancel it. */
export function later(task: () => void): () => void {
  const timer = setTimeout(task, REST);
  return () => clearTimeout(timer);
}
