import { switchRow } from '../shared/switchRow';

const tabs = { おすすめ: 'おすすめメニュー設定', 通常: 'メニューカテゴリ設定' } as const;

/** Switches between the recommended items and the menu by categories. */
export const menuTabs = (shown: keyof typeof tabs) => switchRow(tabs, shown, { reopens: shown === '通常' });
