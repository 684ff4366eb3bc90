import { useRef } from 'react';
import type { KitAction } from '../../../runner/definition/kit';
import { useSingleRun } from '../../../ui/tap/useSingleRun';

/** Unread for so long, in milliseconds, a code has left the view; cameras lose sight of one now and then. */
const GONE = 1500;
/** After so long a code whose actions failed counts as unseen; until then people read why. */
const FORGOTTEN = 3000;

/**
 * Reports a code when it comes into view, and again only after it had left it. What comes into view while
 * the actions of another code run has to wait for their end. What failed is tried again while the code is held in view.
 */
export function useSights(report: KitAction) {
  const lastReads = useRef(new Map<string, number>());
  const latest = useRef('');
  const { isRunning, run } = useSingleRun(async () => {
    const text = latest.current;
    if (!(await report(text))) setTimeout(() => lastReads.current.delete(text), FORGOTTEN);
  });

  const onSight = (text: string) => {
    const now = Date.now();
    const isStillInView = now - (lastReads.current.get(text) ?? -Infinity) < GONE;
    if (!isStillInView && isRunning) return;
    lastReads.current.set(text, now);
    if (isStillInView) return;
    latest.current = text;
    void run();
  };
  return { isReporting: isRunning, onSight };
}
