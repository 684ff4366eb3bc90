import type { Tracing } from './contracts/tracing';
import { createTracing, withoutSecrets } from './createTracing';

export type * from './contracts/tracing';

export const tracing: Tracing = createTracing(async settings => {
  const sentry = await import('@sentry/browser');
  sentry.init({ ...settings, ...withoutSecrets });
  return sentry;
});
