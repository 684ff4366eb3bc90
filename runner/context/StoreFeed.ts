import type { AppStore } from '../data/store/dispatch';
import type { StoreState } from '../data/store/state';

/** The slices that bindings read. */
const slices = ['data', 'auth', 'formInputs', 'location', 'random'] as const;

export const readsSame = (before: StoreState, now: StoreState): boolean =>
  before === now || slices.every(slice => before[slice] === now[slice]);

/**
 * Tells the objects of one screen that what they read may have changed. Records are told once in a frame, however
 * many answers arrive in it; what a person types is told at once. While the screen is paused, only those hear of
 * anything that follow the store always.
 */
export class StoreFeed {
  private readonly listeners = new Set<() => void>();
  private readonly constantListeners = new Set<() => void>();
  private told: StoreState;
  private leaveStore: (() => void) | null = null;
  private frame: number | null = null;
  isPaused = false;

  constructor(private readonly store: AppStore) {
    this.told = store.getState();
  }

  pause(isPaused: boolean): void {
    const hasMissed = this.isPaused && !isPaused;
    this.isPaused = isPaused;
    if (hasMissed) this.listeners.forEach(listener => listener());
  }

  readonly subscribe = (listener: () => void) => this.add(this.listeners, listener);

  readonly subscribeAlways = (listener: () => void) => this.add(this.constantListeners, listener);

  private add(listeners: Set<() => void>, listener: () => void): () => void {
    listeners.add(listener);
    this.leaveStore ??= this.store.subscribe(this.follow);
    return () => {
      listeners.delete(listener);
      if (this.listeners.size + this.constantListeners.size > 0) return;
      this.leaveStore?.();
      this.leaveStore = null;
      this.dropFrame();
    };
  }

  private readonly follow = () => {
    const { told } = this;
    const state = this.store.getState();
    if (readsSame(told, state)) return;
    if (readsSame({ ...told, data: state.data }, state)) this.frame ??= requestAnimationFrame(this.tell);
    else this.tell();
  };

  private readonly tell = () => {
    this.dropFrame();
    this.told = this.store.getState();
    this.constantListeners.forEach(listener => listener());
    if (!this.isPaused) this.listeners.forEach(listener => listener());
  };

  private dropFrame() {
    if (this.frame !== null) cancelAnimationFrame(this.frame);
    this.frame = null;
  }
}
