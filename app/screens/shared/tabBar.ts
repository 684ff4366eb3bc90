import { type Actions, navigate, tabNavigator, when } from '../../../authoring';
import { completeProfile, passStaffCheck, signIn } from './gates';
import { isVisitor } from './people';

const tabs = { ホーム: 'tab0', メニュー: 'tab2', お知らせ: 'tab3', マイページ: 'tab4' } as const;

/** The ways to the coupons: the second also asks for the staff's check, the third for nothing. */
const toCoupons = {
  prompt: [signIn, completeProfile, navigate('クーポン')],
  verification: [
    when(isVisitor, navigate('新規登録')),
    passStaffCheck,
    completeProfile,
    navigate('クーポン'),
  ],
  open: navigate('クーポン'),
};

interface TabOptions {
  readonly coupons?: keyof typeof toCoupons;
  /** Null where the tab does nothing. */
  readonly menu?: Actions | null;
  readonly notices?: Actions | null;
  readonly noticesIcon?: 'notifications' | 'notifications-none';
}

/** The bar at the foot of the members' screens. The tab マイページ shows only where it is active. */
export const tabBar = (
  active: keyof typeof tabs,
  {
    coupons = 'prompt',
    menu = navigate('メニュー'),
    notices = navigate('お知らせ'),
    noticesIcon = 'notifications',
  }: TabOptions = {},
) =>
  tabNavigator({
    activeTab: tabs[active],
    activeColor: '@primary',
    inactiveColor: '#bbb',
    backgroundColor: '@secondary',
    tab0: { label: 'ホーム', icon: 'home', ...(active !== 'ホーム' && { action: navigate('ホーム') }) },
    tab1: { label: 'クーポン', icon: 'credit-card', action: toCoupons[coupons] },
    tab2: { label: 'メニュー', icon: 'menu-book', ...(menu && { action: menu }) },
    tab3: { label: 'お知らせ', icon: noticesIcon, ...(notices && { action: notices }) },
    ...(active === 'マイページ' && {
      tab4: { label: 'マイページ', icon: 'person', action: navigate('マイページ') },
    }),
  });
