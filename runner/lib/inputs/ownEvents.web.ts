/** Keeps taps and keys in a field from the row or card around it, which the browser would press as well. */
export const ownEvents: object = {
  onStartShouldSetResponder: () => true,
  onClick: (event: MouseEvent) => event.stopPropagation(),
  onKeyDown: (event: KeyboardEvent) => event.stopPropagation(),
  onKeyUp(event: KeyboardEvent) {
    // A row is a button, and a space that is typed inside a button presses it.
    const isTyped = !(event.target instanceof HTMLButtonElement);
    if (event.key === ' ' && isTyped) event.preventDefault();
  },
};
