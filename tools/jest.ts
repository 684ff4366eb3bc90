import { existsSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { runQuietly, type Outcome } from './program';

export interface TestOutcome extends Outcome {
  passed: number;
  failed: number;
}

/** Runs jest and counts its tests; a test file that could not even start counts as one that failed. */
export async function runJest(options: string): Promise<TestOutcome> {
  const file = path.join(tmpdir(), `ostrel-tests-${process.pid}.json`);
  const outcome = await runQuietly(`jest ${options} --json --outputFile=${file}`);
  if (!outcome.ok && !existsSync(file)) return { ...outcome, passed: 0, failed: 1 };
  const counts = JSON.parse(readFileSync(file, 'utf8'));
  rmSync(file);
  return {
    ...outcome,
    passed: counts.numPassedTests,
    failed: counts.numFailedTests + counts.numRuntimeErrorTestSuites,
  };
}
