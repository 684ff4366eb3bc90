import { runJest, type TestOutcome } from './runJest';
import { report, runQuietly } from './program';

// What is wrong on Android is mostly wrong in the browser too, and then told once.
const steps = {
  format: 'prettier --check . --cache --log-level warn',
  lint: 'oxlint && oxlint -c .oxlintrc.web.json --tsconfig tsconfig.web.json',
  types: 'tsc --noEmit && tsc --noEmit -p tsconfig.web.json',
};

/** All that can be told without a browser, side by side. */
export async function check(): Promise<TestOutcome> {
  const tests = report('tests', runJest('--ignoreProjects journeys'));
  await Promise.all(Object.entries(steps).map(([name, command]) => report(name, runQuietly(command))));
  return tests;
}
