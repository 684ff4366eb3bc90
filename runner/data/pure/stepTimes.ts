interface Timing {
  readonly calls: number;
  readonly milliseconds: number;
}

let timings: Record<string, Timing> | undefined;

/** Begins to collect how long the steps of drawing take. In development, `timings` in the console tells. */
export function initTimings(): void {
  timings = {};
  Object.assign(globalThis, { timings });
}

/** The same function. In development, its calls are timed under the label. */
export function timingsWrapper<Arguments extends unknown[], Result>(
  step: (...given: Arguments) => Result,
  label: string,
): (...given: Arguments) => Result {
  if (!__DEV__) return step;
  return (...given) => {
    const start = performance.now();
    try {
      return step(...given);
    } finally {
      const { calls, milliseconds } = timings?.[label] ?? { calls: 0, milliseconds: 0 };
      if (timings)
        timings[label] = { calls: calls + 1, milliseconds: milliseconds + performance.now() - start };
    }
  };
}
