/*
 * Gathers the pictures of the examples under short names. The paths are written out because the
 * bundler resolves each require while it builds, and can't follow a computed one.
 */
import type { ResolvedImage } from '../../runner/definition/kit';

/**
 * `satisfies` checks every entry but keeps the exact keys, so a misspelt name fails to compile.
 */
export const pictures = {
  logo: require('../../app/assets/logo.png'),
  campaign: require('../../server/demo/pictures/notice-campaign.png'),
  hours: require('../../server/demo/pictures/notice-opening-hours.png'),
  summer: require('../../server/demo/pictures/notice-summer-holiday.png'),
  shop: require('../../server/demo/pictures/shop-aoyama.png'),
  cut: require('../../server/demo/pictures/menu-cut.png'),
  headBath: require('../../server/demo/pictures/menu-head-bath.png'),
  hana: require('../../server/demo/pictures/staff-1.png'),
  ren: require('../../server/demo/pictures/staff-2.png'),
  yui: require('../../server/demo/pictures/staff-3.png'),
  mei: require('../../server/demo/pictures/staff-4.png'),
} satisfies Record<string, ResolvedImage>;
