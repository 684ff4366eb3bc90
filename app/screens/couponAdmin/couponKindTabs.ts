import { switchRow } from '../shared/switchRow';

const tabs = { 初回DL: '初回DLクーポン設定', 通常: 'クーポン作成', 編集: 'クーポン編集' } as const;

/** Switches between the screens on which administrators edit the kinds of coupons. */
export const couponKindTabs = (shown: keyof typeof tabs) =>
  switchRow(tabs, shown, { reopens: shown === '編集' });
