import type { Tracing } from './contracts/tracing';
import { createTracing, withoutSecrets } from './createTracing';

export type * from './contracts/tracing';

export const tracing: Tracing = createTracing(async settings => {
  const sentry = await import('@sentry/react-native');
  sentry.init({ ...settings, ...withoutSecrets, enableAutoPerformanceTracing: false });
  return sentry;
});
