import type { Failure } from '../data/pure/reply';
import type { AppDefinition } from '../definition/app';
import type { ScreenComponent } from '../definition/screen';
import { deviceFacts } from '../device/deviceFacts';
import { tracing } from '../device/tracing';

const NAME = 'Screen::setup';

/** Reports how long a screen takes to be set up, and whether it could be. */
export async function traceSetUp(
  app: AppDefinition,
  component: ScreenComponent,
  setUp: () => Promise<Failure | null>,
): Promise<void> {
  const data = {
    appId: app.id,
    componentId: component.id,
    organizationId: app.Organization?.id,
    platform: deviceFacts.platform,
  };
  const transaction = tracing.startTransaction({ name: NAME, op: NAME, data });
  const [failure, facts] = await Promise.all([
    setUp(),
    transaction && deviceFacts.getAndroidDiagnosticInfo(),
  ]);
  for (const [key, value] of Object.entries(facts ?? {})) transaction?.setData(key, String(value));
  transaction?.setStatus(failure ? 'unknown_error' : 'ok');
  if (failure) transaction?.setData('error', failure.kind);
  tracing.finishTransaction(transaction);
}
