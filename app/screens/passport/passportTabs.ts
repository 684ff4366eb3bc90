import { tabBar } from '../shared/tabBar';

/** The tab bar of the passport's pages, which belong to the menu. */
export const passportTabs = tabBar('メニュー', { coupons: 'verification', menu: null });
