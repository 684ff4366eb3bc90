/** Why a request brought nothing. It never carries headers, tokens or what was sent. */
export type Failure =
  | { readonly kind: 'refused'; readonly status: number; readonly body: unknown }
  | { readonly kind: 'unanswered' }
  | { readonly kind: 'fault'; readonly message: string };

export type Reply<T = unknown> =
  | { readonly ok: true; readonly status: number; readonly data: T }
  | { readonly ok: false; readonly failure: Failure };

/** The reply of work that needed no request. */
export const answered = <T>(data: T): Reply<T> => ({ ok: true, status: 200, data });

/** Whether the same request may succeed later: there was no reply, or the service itself had a problem. */
export const isTransient = (failure: Failure | null): boolean =>
  failure?.kind === 'unanswered' || (failure?.kind === 'refused' && failure.status >= 500);

const fromTheWay: readonly number[] = [502, 503, 504];

/** Whether the service itself said nothing: the line is cut, or what stands before the service can't reach it. */
export const isUnanswered = (reply: Reply): boolean =>
  !reply.ok &&
  (reply.failure.kind === 'unanswered' ||
    (reply.failure.kind === 'refused' && fromTheWay.includes(reply.failure.status)));

/** What failed among several requests. What may succeed later counts first. */
export function getFailure(replies: readonly Reply[]): Failure | null {
  const failures = replies.flatMap(reply => (reply.ok ? [] : reply.failure));
  return failures.find(isTransient) ?? failures[0] ?? null;
}

/** What people read where the service has no words of its own. */
export const NOT_COMPLETED = 'Action Cannot Be Completed';

/** The service's own words for a refusal: a text body, or the first text member of a record. */
export function getErrorMessage(failure: Failure): string {
  if (failure.kind !== 'refused') return '';
  const { body } = failure;
  if (typeof body === 'string') return body;
  if (typeof body !== 'object' || body === null) return '';
  return Object.values(body).find(member => typeof member === 'string') ?? '';
}
