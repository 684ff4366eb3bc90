import type { AppStore } from '../data/store/dispatch';
import { getRandomSeed } from '../data/store/random';
import type { StoreState } from '../data/store/state';

/** The slices that bindings read, besides the random numbers of their screen. */
const slices = ['data', 'auth', 'formInputs', 'location'] as const;

const thisMinute = () => Math.floor(Date.now() / 60_000);

/**
 * Tells the objects of one screen that what they read may have changed: what a person types at once, answers together
 * with all others that arrive within the same frame. While the screen is paused it tells only those that stay live.
 */
export class StoreFeed {
  /** When the screen last came on show. In another minute, what the clock decides is read again. */
  minute = thisMinute();
  isPaused = false;
  /** Whether each stays live. */
  private readonly listeners = new Map<() => void, boolean>();
  private told: StoreState;
  private frame: number | null = null;
  private leaveStore: (() => void) | null = null;

  constructor(
    private readonly store: AppStore,
    private readonly screenId: string,
  ) {
    this.told = store.getState();
  }

  /** The screen's bindings find the same in both states. */
  readsSame(before: StoreState, now: StoreState): boolean {
    if (before === now) return true;
    return (
      slices.every(slice => before[slice] === now[slice]) &&
      getRandomSeed(before, this.screenId) === getRandomSeed(now, this.screenId)
    );
  }

  pause(isPaused: boolean): void {
    const goesOn = this.isPaused && !isPaused;
    // What has arrived by now is still drawn.
    if (isPaused && this.frame !== null) this.tell();
    this.isPaused = isPaused;
    if (goesOn) this.renew();
  }

  /** The clock has gone on since anybody looked. */
  renew(): void {
    this.minute = thisMinute();
    this.tell();
  }

  readonly subscribe = (listener: () => void) => this.add(listener, false);
  readonly subscribeLive = (listener: () => void) => this.add(listener, true);

  private add(listener: () => void, isLive: boolean): () => void {
    this.listeners.set(listener, isLive);
    // It may have been drawn ahead, long ago.
    if (!this.leaveStore) this.minute = thisMinute();
    this.leaveStore ??= this.store.subscribe(this.follow);
    return () => {
      this.listeners.delete(listener);
      if (this.listeners.size > 0) return;
      this.leaveStore?.();
      this.leaveStore = null;
    };
  }

  private readonly follow = () => {
    const now = this.store.getState();
    if (this.readsSame(this.told, now)) return;
    if (this.told.formInputs !== now.formInputs) this.tell();
    else this.frame ??= requestAnimationFrame(() => this.tell());
  };

  private tell() {
    this.frame = null;
    this.told = this.store.getState();
    for (const [listener, isLive] of this.listeners) if (isLive || !this.isPaused) listener();
  }
}
