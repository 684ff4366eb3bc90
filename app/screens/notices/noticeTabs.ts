import { switchRow } from '../shared/switchRow';

const tabs = { 作成: 'Notice Create', 編集: 'お知らせ編集' } as const;

/** Switches between the screens on which administrators write notices and change them. */
export const noticeTabs = (shown: keyof typeof tabs) => switchRow(tabs, shown);
