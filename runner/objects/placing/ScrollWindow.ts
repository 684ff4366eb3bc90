interface Stretch {
  readonly top: number;
  readonly bottom: number;
}

/** So much further than the window reaches what is drawn, for a person who scrolls on. */
const AHEAD = 800;
/** The next portion comes after each such way. */
const STEP = 800;

/**
 * Which stretch of a screen's content is on show or nearly so. The screen tells it, lists follow it. At first it is
 * only what is in sight: that comes soonest then.
 */
export class ScrollWindow {
  private readonly listeners = new Set<() => void>();
  private looksAhead = false;
  private stretch: Stretch;
  /** How far the content is scrolled. */
  offset = 0;

  constructor(public height: number) {
    this.stretch = this.near();
  }

  moveTo(offset: number, height: number): void {
    this.looksAhead ||= offset !== this.offset;
    this.offset = offset;
    this.height = height;
    this.follow();
  }

  readonly lookAhead = (): void => {
    this.looksAhead = true;
    this.follow();
  };

  readonly read = (): Stretch => this.stretch;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private follow(): void {
    const stretch = this.near();
    if (stretch.top === this.stretch.top && stretch.bottom === this.stretch.bottom) return;
    this.stretch = stretch;
    this.listeners.forEach(listener => listener());
  }

  private near(): Stretch {
    const bottom = this.offset + this.height;
    if (!this.looksAhead) return { top: this.offset, bottom };
    return {
      top: Math.floor(this.offset / STEP) * STEP - AHEAD,
      bottom: Math.ceil(bottom / STEP) * STEP + AHEAD,
    };
  }
}
