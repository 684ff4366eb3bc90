import type { ScreenGroup } from '../../authoring/expansion/expandLazily';
import { analytics } from './analytics';
import { couponAdmin } from './couponAdmin';
import { coupons } from './coupons';
import { entry } from './entry';
import { home } from './home';
import { lottery } from './lottery';
import { menu } from './menu';
import { notices } from './notices';
import { passport } from './passport';
import { profile } from './profile';
import { reviews } from './reviews';
import { shops } from './shops';
import { staff } from './staff';
import { stamps } from './stamps';

/** Every screen that is written; each group lists its own. The app starts with the first, and most go on to the next. */
export const screens: readonly ScreenGroup[] = [
  () => home,
  () => coupons,
  () => menu,
  () => notices,
  () => entry,
  () => stamps,
  () => lottery,
  () => staff,
  () => reviews,
  () => shops,
  () => profile,
  () => passport,
  () => couponAdmin,
  () => analytics,
];
