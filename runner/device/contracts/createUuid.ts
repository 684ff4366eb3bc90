/** A new random UUID (version 4), hard to guess. */
export type CreateUuid = () => string;
