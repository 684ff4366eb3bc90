import prepareJourneys from './prepareJourneys';
import { check } from './check';
import { provideChromium } from './chromium';
import { runJest } from './runJest';
import { report } from './program';

/** The checks, then what people do in a real browser. */
export async function test(): Promise<void> {
  await provideChromium();
  const tests = await check();
  if (process.exitCode) return tell(tests);
  await prepareJourneys();
  const journeys = await report('journeys', runJest('--selectProjects journeys'));
  tell({ passed: tests.passed + journeys.passed, failed: tests.failed + journeys.failed });
}

function tell({ passed, failed }: { passed: number; failed: number }) {
  console.log(`\n${passed} passed, ${failed} failed`);
}
