import type { AppStore } from '../data/store/dispatch';
import type { StoreState } from '../data/store/state';

/** The slices that bindings read. */
const slices = ['data', 'auth', 'formInputs', 'location', 'random'] as const;

export const readsSame = (before: StoreState, now: StoreState): boolean =>
  before === now || slices.every(slice => before[slice] === now[slice]);

/**
 * Tells the objects of one screen that what they read may have changed. It asks the store once for all of them, and
 * tells them nothing while the screen is paused.
 */
export class StoreFeed {
  private readonly listeners = new Set<() => void>();
  private told: StoreState;
  private leaveStore: (() => void) | null = null;
  isPaused = false;

  constructor(private readonly store: AppStore) {
    this.told = store.getState();
  }

  pause(isPaused: boolean): void {
    this.isPaused = isPaused;
    this.tell();
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    this.leaveStore ??= this.store.subscribe(this.tell);
    return () => {
      this.listeners.delete(listener);
      if (this.listeners.size > 0) return;
      this.leaveStore?.();
      this.leaveStore = null;
    };
  };

  private readonly tell = () => {
    const state = this.store.getState();
    if (this.isPaused || readsSame(this.told, state)) return;
    this.told = state;
    this.listeners.forEach(listener => listener());
  };
}
