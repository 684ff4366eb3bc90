import { stopped, type Effect } from '../effect';

export const stop: Effect<'stop'> = () => stopped;
