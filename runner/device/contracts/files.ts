import type { Answer } from './answer';

export interface ChosenFile {
  readonly name: string;
  /** In bytes; look at it before reading. */
  readonly size: number;
  readAsBase64(): Promise<Answer<string, { readonly message: string }>>;
}

export type FileFailure =
  { readonly kind: 'cancelled' } | { readonly kind: 'failed'; readonly message: string };

export interface Files {
  /** Lets the person choose one document of any type. */
  choose(): Promise<Answer<ChosenFile, FileFailure>>;
  /** The content, as base64, of what lies at an address on this device. */
  readAsBase64(address: string): Promise<Answer<string, { readonly message: string }>>;
}
