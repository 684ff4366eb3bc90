import { existsSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { runQuietly, type Outcome } from './program';

interface JestResults {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
  testResults: { name: string; status: 'passed' | 'failed'; message: string }[];
}

export interface TestOutcome extends Outcome {
  passed: number;
  failed: number;
}

/** Runs jest and counts its tests; a test file that could not even start counts as one that failed. */
export async function runJest(options: string): Promise<TestOutcome> {
  const file = path.join(tmpdir(), `ostrel-tests-${process.pid}.json`);
  const outcome = await runQuietly(`jest ${options} --json --outputFile=${file}`);
  if (!outcome.ok && !existsSync(file)) return { ...outcome, passed: 0, failed: 1 };
  const results: JestResults = JSON.parse(readFileSync(file, 'utf8'));
  rmSync(file);
  return {
    ok: outcome.ok,
    output: results.testResults.map(toFailures).join(''),
    passed: results.numPassedTests,
    failed: results.numFailedTests + results.numRuntimeErrorTestSuites,
  };
}

const toFailures = ({ name, status, message }: JestResults['testResults'][number]) =>
  status === 'failed' ? `${path.relative('', name)}\n${message}\n` : '';
