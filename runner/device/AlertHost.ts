import type { AlertHost as Host } from './contracts/alerts';

/** Android draws its alerts itself. */
export const AlertHost: Host = () => null;
