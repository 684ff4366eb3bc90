const PAUSE = 2000;

/** Brings what is loaded late: without a line it is asked for again until it comes. Each failure is told. */
export async function untilLoaded<Loaded>(
  load: () => Promise<Loaded>,
  onFail?: () => Promise<void>,
): Promise<Loaded> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      console.warn('Not loaded yet:', error);
      await onFail?.();
      await new Promise(resolve => setTimeout(resolve, PAUSE));
    }
  }
}
