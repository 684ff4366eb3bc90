import type { captureException, startInactiveSpan, startSpan } from '@sentry/browser';
import type { Tracing } from './contracts/tracing';
import { scrubReport, scrubText } from './scrubReport';

/** What the phone's and the browser's reporting libraries have in common. */
interface Reporter {
  captureException: typeof captureException;
  startInactiveSpan: typeof startInactiveSpan;
  startSpan: typeof startSpan;
}

interface ReporterSettings {
  readonly dsn: string;
  readonly tracesSampleRate: number;
}

export const withoutSecrets = {
  sendDefaultPii: false,
  beforeBreadcrumb: () => null,
  beforeSend: scrubReport,
  beforeSendTransaction: scrubReport,
};

/** Tracing through a library that is loaded and started only when there is a DSN. */
export function createTracing(start: (settings: ReporterSettings) => Promise<Reporter>): Tracing {
  let starting: Promise<Reporter | null> | null = null;
  let reporter: Reporter | null = null;

  return {
    initTracing(dsn) {
      if (!dsn) return;
      starting = start({ dsn, tracesSampleRate: 0.2 }).catch((error: unknown) => {
        console.warn('Tracing could not be started:', error);
        return null;
      });
      void starting.then(started => (reporter = started));
    },

    startTransaction({ name, op, data }) {
      if (!reporter) return null;
      const attributes = Object.fromEntries(
        Object.entries(data).flatMap(([key, value]) => (value == null ? [] : [[key, value]])),
      );
      const span = reporter.startInactiveSpan({ name, op, attributes, forceTransaction: true });
      return {
        setStatus: status => void span.setStatus({ code: status === 'ok' ? 1 : 2, message: status }),
        setData: (key, value) => void span.setAttribute(key, scrubText(value)),
        finish: () => span.end(),
      };
    },

    finishTransaction(transaction) {
      transaction?.finish();
    },

    sentryTracingInterceptor:
      (fn, name) =>
      (...args) =>
        reporter ? reporter.startSpan({ name }, () => fn(...args)) : fn(...args),

    captureException(error) {
      void starting?.then(started => started?.captureException(error));
    },
  };
}
