/** What the device answers when a call can fail. Nothing in this folder throws or rejects. */
export type Answer<Data, Failure> =
  { readonly ok: true; readonly data: Data } | { readonly ok: false; readonly failure: Failure };
