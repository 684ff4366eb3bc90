/** Android's own sans serif holds the Japanese letters in every weight. */
export const systemFont = (_family: string): string => 'sans-serif';
