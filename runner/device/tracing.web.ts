import type { Tracing } from './contracts/tracing';
import { tracingThrough, withoutSecrets } from './tracingThrough';

export type * from './contracts/tracing';

export const tracing: Tracing = tracingThrough(async settings => {
  const sentry = await import('@sentry/browser');
  sentry.init({ ...settings, ...withoutSecrets });
  return sentry;
});
