import type { AppStore } from '../data/store/dispatch';
import type { StoreState } from '../data/store/state';

/** The slices that bindings read. */
const slices = ['data', 'auth', 'formInputs', 'location', 'random'] as const;

export const readsSame = (before: StoreState, now: StoreState): boolean =>
  before === now || slices.every(slice => before[slice] === now[slice]);

/** So many milliseconds a value that depends on the clock counts as good. */
const FRESH = 60_000;

/**
 * Tells the objects of one screen that what they read may have changed: once in a frame, however many answers arrive
 * in it, but what a person types is told at once. While the screen is paused, only those hear of anything that follow
 * the store always.
 */
export class StoreFeed {
  /** Another number: what was read before may be out of date by the clock alone. */
  round = 0;
  private begun = Date.now();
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
    const goesOn = this.isPaused && !isPaused;
    this.isPaused = isPaused;
    if (!goesOn) return;
    this.beginRound();
    this.tell();
  }

  readonly subscribe = (listener: () => void) => this.add(this.listeners, listener);

  readonly subscribeAlways = (listener: () => void) => this.add(this.constantListeners, listener);

  private add(listeners: Set<() => void>, listener: () => void): () => void {
    listeners.add(listener);
    if (!this.leaveStore) this.beginRound();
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
    if (told.formInputs === state.formInputs) this.frame ??= requestAnimationFrame(this.tell);
    else this.tell();
  };

  private readonly tell = () => {
    this.dropFrame();
    this.told = this.store.getState();
    this.constantListeners.forEach(listener => listener());
    if (!this.isPaused) this.listeners.forEach(listener => listener());
  };

  /** The screen shows, again or though it was drawn earlier. */
  private beginRound() {
    if (Date.now() - this.begun < FRESH) return;
    this.begun = Date.now();
    this.round += 1;
  }

  private dropFrame() {
    if (this.frame !== null) cancelAnimationFrame(this.frame);
    this.frame = null;
  }
}
