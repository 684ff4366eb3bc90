/** Phones have no keys to switch with. */
export const toggleKeys = (_toggle: () => unknown): object => ({});
