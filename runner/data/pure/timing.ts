/** Inputs hand on what was typed after this pause, so whoever reads inputs waits as long first. */
export const DEBOUNCE_TIME = 200;

export const sleep = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));
