import { appendFileSync } from 'node:fs';
import { performance } from 'node:perf_hooks';

/** What was measured against its budget; a line of the table that `npm run bench` prints. */
export interface Measured {
  what: string;
  measured: number;
  budget: number;
  unit: string;
}

/** Declares a budget in a *.bench file: it fails when what is measured lies above it. */
export function budget(what: string, limit: number, unit: string, measure: () => number | Promise<number>) {
  test(what, async () => {
    const measured = await measure();
    const line: Measured = { what, measured, budget: limit, unit };
    if (process.env.BENCH_LINES) appendFileSync(process.env.BENCH_LINES, `${JSON.stringify(line)}\n`);
    expect(measured).toBeLessThanOrEqual(limit);
  });
}

/** The milliseconds that the work takes once it is warm: the median of many runs. */
export async function time(work: () => unknown): Promise<number> {
  const runs: number[] = [];
  for (const begun = performance.now(); runs.length < 30 || performance.now() - begun < 1000;) {
    const start = performance.now();
    await work();
    runs.push(performance.now() - start);
  }
  const warm = runs.slice(runs.length / 3).sort((a, b) => a - b);
  return warm[Math.floor(warm.length / 2)] ?? 0;
}
