import { couponAdmin } from './couponAdmin';
import { shops } from './shops';
import { stamps } from './stamps';

/** Every screen that is written; each group lists its own. */
export const screens = [...stamps, ...shops, ...couponAdmin];
