import { skipped, stopped, type Effect } from '../effect';

export const pause: Effect<'pause'> = async ({ options, context }) =>
  (await context.staysOnTop(options.milliseconds)) ? skipped : stopped;
