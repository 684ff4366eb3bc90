import type { Event } from '@sentry/browser';

/**
 * What may leave the device of a crash or timing report: the failure with its place in the code, the
 * kind of device, and timings. Requests, the person, the log and attached values stay here.
 */
export function scrubReport<Report extends Event>(report: Report): Report {
  const kept = { ...report };
  delete kept.request;
  delete kept.user;
  delete kept.breadcrumbs;
  delete kept.extra;
  return {
    ...kept,
    ...(kept.message && { message: scrubText(kept.message) }),
    ...(kept.exception && {
      exception: {
        values: kept.exception.values?.map(failure => ({
          ...failure,
          value: scrubText(failure.value ?? ''),
        })),
      },
    }),
  };
}

/** A failure's text without tokens, passwords and the queries of addresses. */
export const scrubText = (text: string): string =>
  text
    .replace(/\bBearer\s+\S+/gi, 'Bearer …')
    .replace(/\beyJ[\w-]+(\.[\w-]*)+/g, '…')
    .replace(/((?:token|password|secret|authorization)["']?\s*[:=]\s*)("[^"]*"|'[^']*'|[^\s,;&}]+)/gi, '$1…')
    .replace(/(\bhttps?:\/\/[^\s?"']+)\?[^\s"']*/gi, '$1');
