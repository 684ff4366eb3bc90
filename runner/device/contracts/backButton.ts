/**
 * The phone's or the browser's own back button.
 *
 * In the browser every route above the first has one entry in the history, so "back" steps
 * through the app and leaves it only from the first screen.
 */
export interface BackButton {
  /**
   * Tells how many routes lie above the first one, not counting those on their way out. Call it
   * whenever that number changes, whatever changed it: the history is brought in line.
   */
  follow(depth: number): void;
  /**
   * Calls the listener for each press. It steps back and answers true, or answers false when there is
   * nothing to step back to; the phone then leaves the app. Returns how to stop.
   */
  onPress(listener: () => boolean): () => void;
}
