/** Inputs hand on what was typed after this pause, so whoever reads inputs waits as long first. */
export const DEBOUNCE_TIME = 200;

export const sleep = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

/** Looks again and again; says whether the condition came to hold within the milliseconds. */
export async function waitUntil(holds: () => boolean, patience: number): Promise<boolean> {
  const end = Date.now() + patience;
  while (!holds()) {
    if (Date.now() > end) return false;
    await sleep(50);
  }
  return true;
}
