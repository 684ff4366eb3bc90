import { expo } from '../app.json';
import { serverAddress } from './serverAddress';

/*
 * All that differs between one installation of the app and another. The defaults work with the local server.
 * What stands in the environment is built into the app.
 */

const server = webAddress('EXPO_PUBLIC_SERVER', process.env.EXPO_PUBLIC_SERVER || serverAddress);

/** Where the platform's services answer. */
export const services = {
  database: `${server}/db`,
  placeSearch: `${server}/api`,
  images: `${server}/images`,
  files: `${server}/files`,
  notifications: `${server}/notifications`,
  analytics: `${server}/analytics`,
  payments: `${server}/payments`,
  /** Pictures that aren't built into the app; ends with a "/". */
  assets: `${server}/assets/`,
};

/** Where crashes are reported; without an address nothing is. */
export const tracingDSN = process.env.EXPO_PUBLIC_TRACING_DSN
  ? webAddress('EXPO_PUBLIC_TRACING_DSN', process.env.EXPO_PUBLIC_TRACING_DSN)
  : '';

/** The app and its build, as the platform knows them. */
export const appId = '86865324-2812-4b90-a5f7-3dc5aebb479d';
export const version = '12ea6e51-a784-494e-ba68-f141f8f0bb32';

/** What members call the salon and its web shop. The browser's title and Android take the first from app.json, too. */
export const salonName = expo.name;
export const onlineStoreName = 'Parvona';

/** Pages outside the app. */
export const onlineStore = `${server}/demo/store`;
export const bookingPage = `${server}/demo/menu`;
export const salonPhone = '03-0000-0001';

/** What new members are promised, in each shop that has a first coupon. Its picture is app/assets/first-download.png. */
export const firstCouponTitle = 'enim頭浸浴';

/** What the members passport costs, and the key with which cards are charged, as the payment service knows them. */
export const passportSubscription = {
  priceId: 'price_DM8RDpuJX6FfzGb8AeYrfWPk',
  /** No real service knows this one: it lets people try the app with the service's test cards. */
  publishableKey: 'pk_demo_ostrel',
};

/** The text in the shops' QR codes: the address of the account that stands for the shops, which a salon begins with. */
export const qrPayload = 'qr@ost.app';

/** One lottery draw in so many wins. */
export const lotteryOdds = 10;

function webAddress(setting: string, value: string): string {
  if (/^https?:\/\/[^/]/.test(value)) return value.replace(/\/$/, '');
  throw new Error(`${setting} must be a web address that begins with http:// or https://, not "${value}".`);
}
