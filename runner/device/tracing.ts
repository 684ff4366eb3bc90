import type { Tracing } from './contracts/tracing';
import { tracingThrough, withoutSecrets } from './tracingThrough';

export type * from './contracts/tracing';

export const tracing: Tracing = tracingThrough(async settings => {
  const sentry = await import('@sentry/react-native');
  sentry.init({ ...settings, ...withoutSecrets, enableAutoPerformanceTracing: false });
  return sentry;
});
