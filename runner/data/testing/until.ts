/** The real one, also in tests that turn the clock themselves. */
const realTimeout = setTimeout;

/** Time enough for what needs no outside event: so many turns, however slow the machine is. */
export async function aMoment() {
  for (let turn = 0; turn < 20; turn += 1) await new Promise(resolve => realTimeout(resolve, 1));
}

/** Resolves once the condition holds; the test's own time-out ends a wait in vain. */
export async function until(condition: () => boolean) {
  while (!condition()) await new Promise(resolve => realTimeout(resolve, 2));
}
