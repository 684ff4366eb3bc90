import type { RecordId } from '../../definition/record';
import { decodeBase64 } from './base64';
import { isRecord } from './recordPaths';

interface SessionPayload {
  readonly userId?: RecordId;
  /** Of an app with users of its own. */
  readonly id?: RecordId;
  readonly authToken?: string;
}

/** Whom a session token belongs to; null when it is missing or can't be read. */
export function getPayload(token: string | null | undefined): SessionPayload | null {
  const part = token?.split('.')[1];
  if (!part) return null;
  try {
    const payload: unknown = JSON.parse(decodeBase64(part.replaceAll('-', '+').replaceAll('_', '/')));
    return isRecord(payload) ? payload : null;
  } catch {
    return null;
  }
}
