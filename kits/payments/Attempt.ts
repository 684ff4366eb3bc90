import { createUuid } from '../../runner/device/createUuid';
import type { NewPayment, Result } from './api';

/** One payment, however often it is tried: it is asked for only once. */
export class Attempt {
  #onceKey = createUuid();
  #begun: Result<NewPayment> | undefined;

  constructor(
    readonly amount: number | undefined,
    readonly currency: string | undefined,
  ) {}

  async begin(create: (onceKey: string) => Promise<Result<NewPayment>>): Promise<Result<NewPayment>> {
    if (this.#begun) return this.#begun;
    const result = await create(this.#onceKey);
    if (result.data) this.#begun = result;
    else if (result.error.isAnswer) this.#onceKey = createUuid();
    return result;
  }
}
