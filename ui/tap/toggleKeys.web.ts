/** Handlers for what a key switches on and off in the browser; by themselves only buttons answer to the space key. */
export const toggleKeys = (toggle: () => unknown): object => ({
  onKeyDownCapture(event: KeyboardEvent) {
    if (event.key !== ' ' && event.key !== 'Enter') return;
    // A button around it would be pressed as well.
    event.preventDefault();
    if (event.key === ' ') toggle();
  },
});
