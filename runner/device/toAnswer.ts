import type { Answer } from './contracts/answer';

/** The task's result, or the message of what went wrong on the way. */
export async function toAnswer<Data>(task: () => Promise<Data>): Promise<Answer<Data, { message: string }>> {
  try {
    return { ok: true, data: await task() };
  } catch (error) {
    return { ok: false, failure: { message: error instanceof Error ? error.message : String(error) } };
  }
}
