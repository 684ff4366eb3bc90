export const lottery = [] as const;
