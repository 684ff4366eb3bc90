interface Stretch {
  readonly top: number;
  readonly bottom: number;
}

/** So much further than the window reaches: what is drawn when a person scrolls on. */
const AHEAD = 800;
/** Small movements change nothing. */
const STEP = 400;

/** Which stretch of a screen's content is on show or nearly so. The screen tells it, lists follow it. */
export class ScrollWindow {
  private readonly listeners = new Set<() => void>();
  private stretch: Stretch;
  /** How far the content is scrolled. */
  offset = 0;

  constructor(height: number) {
    this.stretch = near(0, height);
  }

  moveTo(offset: number, height: number): void {
    this.offset = offset;
    const stretch = near(offset, height);
    if (stretch.top === this.stretch.top && stretch.bottom === this.stretch.bottom) return;
    this.stretch = stretch;
    this.listeners.forEach(listener => listener());
  }

  readonly read = (): Stretch => this.stretch;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
}

const near = (offset: number, height: number): Stretch => ({
  top: Math.floor(offset / STEP) * STEP - AHEAD,
  bottom: Math.ceil((offset + height) / STEP) * STEP + AHEAD,
});
