import type { BackButton } from './contracts/backButton';

/** How many routes lie above the first one, and at which of their history entries the browser stands. */
let depth = 0;
let entry = entryOf(history.state);
/** The browser is on its way to another entry, or the app is stepping back: the two are compared after it. */
let moving = false;
const listeners = new Set<() => boolean>();
/** Closes what lies over all routes. */
let closeUpper: (() => void) | null = null;

export const backButton: BackButton = {
  follow(newDepth) {
    depth = newDepth;
    align();
  },

  onPress(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/**
 * While something lies over all routes, it has an entry of its own: "back" closes that and leaves the routes
 * alone. Returns how to end this.
 */
export function stepBackFirst(close: () => void): () => void {
  closeUpper = close;
  align();
  return () => {
    closeUpper = null;
    align();
  };
}

window.addEventListener('popstate', event => {
  entry = entryOf(event.state);
  if (!moving) {
    moving = true;
    const close = closeUpper;
    closeUpper = null;
    if (close) close();
    else stepBackTo(entry);
  }
  moving = false;
  align();
});

function stepBackTo(target: number) {
  while (depth > target) {
    const next = depth - 1;
    if (![...listeners].reverse().some(listener => listener())) return;
    depth = next;
  }
}

/** Entries left over from before a reload, or entered by "forward", hold no route and are stepped out of. */
function align() {
  if (moving) return;
  const entries = depth + (closeUpper ? 1 : 0);
  while (entry < entries) history.pushState({ routeDepth: ++entry }, '');
  if (entry > entries) {
    moving = true;
    history.go(entries - entry);
  }
}

function entryOf(state: unknown): number {
  const { routeDepth } = (state ?? {}) as { routeDepth?: unknown };
  return typeof routeDepth === 'number' ? routeDepth : 0;
}
