/** Names the write of one submit. */
export const getId = (): string => `${Date.now()}-${Math.round(Math.random() * 100_000)}`;
