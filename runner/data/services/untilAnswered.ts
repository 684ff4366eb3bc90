import { isUnanswered, type Reply } from '../pure/reply';
import { staysFor } from '../pure/schedule';

/** Before what got no answer is sent again. */
const PAUSE = 2_000;

/**
 * Sends something again while no answer comes, for as long as the visit lasts and it isn't too late. What writes needs a
 * key, so that it counts once.
 */
export async function untilAnswered<Data>(
  send: () => Promise<Reply<Data>>,
  visit: AbortSignal | undefined,
  latest = Infinity,
): Promise<Reply<Data>> {
  let reply: Reply<Data>;
  do reply = await send();
  while (isUnanswered(reply) && visit && (await staysFor(visit, PAUSE)) && Date.now() < latest);
  return reply;
}
