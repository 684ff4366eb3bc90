import { useRef } from 'react';
import { useSingleRun } from '../../../ui/tap/useSingleRun';

/** Unread for so long, in milliseconds, a code has left the view; cameras lose sight of one now and then. */
const GONE = 1500;

/**
 * Reports a code when it comes into view, and again only after it had left it. What comes into view while
 * the actions of another code run has to wait for their end.
 */
export function useSights(report: (text: string) => Promise<void>) {
  const lastReads = useRef(new Map<string, number>());
  const latest = useRef('');
  const { isRunning, run } = useSingleRun(() => report(latest.current));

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
