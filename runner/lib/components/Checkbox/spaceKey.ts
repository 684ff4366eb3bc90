/** Phones have no space key to tick with. */
export const onSpaceKey = (_tick: () => void): object => ({});
