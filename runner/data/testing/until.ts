/** The real one, also in tests that turn the clock themselves. */
const realTimeout = setTimeout;

/** Time enough for what needs no outside event. */
export const aMoment = () => new Promise(resolve => realTimeout(resolve, 20));

/** Resolves once the condition holds; the test's own time-out ends a wait in vain. */
export async function until(condition: () => boolean) {
  while (!condition()) await new Promise(resolve => realTimeout(resolve, 2));
}
