import { runInThisContext } from 'node:vm';

/** The phone's test environment has no network of its own: it gets Node's. */
export function openNetwork() {
  globalThis.fetch = runInThisContext('fetch') as typeof fetch;
}
