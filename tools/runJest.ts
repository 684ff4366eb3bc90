import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { runQuietly, type Outcome } from './program';

interface JestResults {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
  testResults: {
    name: string;
    status: 'passed' | 'failed';
    message: string;
    assertionResults: { fullName: string; status: string }[];
  }[];
}

export interface TestOutcome extends Outcome {
  passed: number;
  failed: number;
}

/** Runs jest and counts its tests; a test file that could not even start counts as one that failed. */
export async function runJest(options: string): Promise<TestOutcome> {
  // What the tests, their servers and browsers keep for the time being goes with them, however they end.
  const folder = mkdtempSync(path.join(tmpdir(), 'ostrel-'));
  process.on('exit', () => rmSync(folder, { recursive: true, force: true, maxRetries: 5 }));
  const file = path.join(folder, 'results.json');
  const outcome = await runQuietly(`jest ${options} --json --outputFile="${file}"`, { TMPDIR: folder });
  if (!outcome.ok && !existsSync(file)) return { ...outcome, passed: 0, failed: 1 };
  const results: JestResults = JSON.parse(readFileSync(file, 'utf8'));
  return {
    ok: outcome.ok,
    output: results.testResults.map(toFailures).join(''),
    passed: results.numPassedTests,
    failed: results.numFailedTests + results.numRuntimeErrorTestSuites,
  };
}

function toFailures({ name, status, message, assertionResults }: JestResults['testResults'][number]): string {
  if (status === 'passed') return '';
  const file = path.relative('', name);
  const failed = assertionResults.filter(test => test.status === 'failed');
  const names = failed.map(({ fullName }) => ` -t "${fullName.replace(/[^\p{L}\p{N} ]/gu, '.')}"`);
  const again = (names.length ? names : ['']).map(which => `npx jest ${file}${which}\n`);
  return `${file}\n${message}\nTo run it again:\n${again.join('')}\n`;
}
