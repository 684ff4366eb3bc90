/** A new random UUID (version 4) that can't be guessed. */
export type CreateUuid = () => string;
