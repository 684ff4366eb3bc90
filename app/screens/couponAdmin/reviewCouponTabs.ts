import { switchRow } from '../shared/switchRow';

const tabs = { 作成: 'SNS口コミクーポン設定', 編集: 'SNS口コミクーポン編集' } as const;

/** Switches between the screens on which administrators create and edit coupons for reviews. */
export const reviewCouponTabs = (shown: keyof typeof tabs) => switchRow(tabs, shown);
