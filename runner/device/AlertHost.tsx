import type { AlertHost as Host } from './contracts/alerts';

// Ends in .tsx like its twin for the browser: the bundler finds that only under the same ending.

/** Android draws its alerts itself. */
export const AlertHost: Host = () => null;
