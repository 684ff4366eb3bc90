import { stopped, unready, type Effect } from '../effect';

export const stop: Effect<'stop'> = ({ options }) => (options.asFailure ? unready : stopped);
