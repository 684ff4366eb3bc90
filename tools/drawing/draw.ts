/*
 * Gathers the pictures into two lists, one for the app and one for the demo server, keeps those
 * that the command line asks for, and renders each list into its own directory. The art itself
 * comes from the imported modules.
 */
import { join } from 'node:path';
import { loginBanner, passportBanner, reservationBanner, storeBanner, updateLinks } from './app/banners';
import { appIcons, logo } from './app/brand';
import { bonusPlaceholder, couponPlaceholder, firstDownload } from './app/coupons';
import { introduction } from './app/introduction';
import { permission } from './app/permission';
import { profileSteps } from './app/profileSteps';
import { collectPoints, writeReview } from './app/prompts';
import { monthlyPassport, pointPoster } from './demo/counter';
import { coupons } from './demo/coupons';
import { homeTiles } from './demo/homeTiles';
import { prizes } from './demo/lottery';
import { map } from './demo/map';
import { menu } from './demo/menu';
import { notices } from './demo/notices';
import { products } from './demo/products';
import { staff } from './demo/staff';
import { shops } from './demo/shops';
import type { Picture } from './picture';
import { render } from './render';

/**
 * Spread entries are lists, the others single pictures. A new picture has to be added to one of
 * the two lists to be drawn.
 */
const appPictures: readonly Picture[] = [
  logo,
  ...appIcons,
  permission,
  ...introduction,
  loginBanner,
  reservationBanner,
  storeBanner,
  passportBanner,
  ...updateLinks,
  collectPoints,
  writeReview,
  ...profileSteps,
  firstDownload,
  couponPlaceholder,
  bonusPlaceholder,
];

const demoPictures: readonly Picture[] = [
  ...notices,
  ...homeTiles,
  ...coupons,
  ...menu,
  ...staff,
  ...prizes,
  ...shops,
  ...products,
  map,
  pointPoster,
  monthlyPassport,
];

/**
 * `npx tsx tools/drawing/draw.ts` draws every picture, or those whose names contain one of the given words.
 * Needs Chromium, ImageMagick and the Noto CJK fonts.
 */
async function draw(words: readonly string[]): Promise<void> {
  // Without words everything passes. Otherwise one match is enough and case counts: `staff` picks
  // all four portraits, `staff-2` just the second.
  const wanted = (pictures: readonly Picture[]) =>
    pictures.filter(({ name }) => !words.length || words.some(word => name.includes(word)));
  // Paths start from this directory, so the script can be run from anywhere. The demo pictures
  // wait until the app's are done.
  await render(wanted(appPictures), join(__dirname, '../../app/assets'));
  await render(wanted(demoPictures), join(__dirname, '../../server/demo/pictures'));
}

void draw(process.argv.slice(2));
