import type { Answer } from './answer';

export interface Sharing {
  /** Offers a text to other apps; closing the offer is no failure. */
  share(text: string): Promise<Answer<void, { readonly message: string }>>;
}
