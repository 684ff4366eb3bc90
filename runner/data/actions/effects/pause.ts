import { staysFor } from '../../pure/schedule';
import { skipped, stopped, type Effect } from '../effect';

export const pause: Effect<'pause'> = async ({ options, context }) =>
  (await staysFor(context.visit, options.milliseconds)) ? skipped : stopped;
