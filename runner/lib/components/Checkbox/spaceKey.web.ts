/** A view's handler for the key that ticks in the browser; by themselves only buttons answer to it. */
export const onSpaceKey = (tick: () => void): object => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    event.preventDefault();
    tick();
  },
});
