import { AppBar } from '../material-components/AppBar/manifest';
import { TabNavigator } from '../material-components/TabNavigator/manifest';
import { Example } from './Example';
import { pictures } from './examplePictures';
import { act } from './records';

const white = { backgroundColor: '#ffffff', color: '#222222', v2: true };
const bold = { text: { fontWeight: '700' } } as const;
const back = { enabled: true, icon: 'arrow-back-ios', accessibleName: '戻る', action: act } as const;
const menu = { enabled: true, icon: 'dehaze', accessibleName: 'マイページ', action: act } as const;

const tabs = {
  tab0: { label: 'ホーム', icon: 'home' },
  tab1: { enabled: true, label: 'クーポン', icon: 'credit-card', action: act },
  tab2: { enabled: true, label: 'メニュー', icon: 'menu-book', action: act },
  tab3: { enabled: true, label: 'お知らせ', icon: 'notifications', action: act },
  activeColor: '#ffffff',
  inactiveColor: '#bbbbbb',
  backgroundColor: '#222222',
} as const;

export const Bars = () => (
  <>
    <Example
      of={AppBar}
      title="back and menu"
      height={64}
      isCut
      props={{
        ...white,
        title: { text: 'クーポン', align: 'center', styles: bold },
        leftIcon: back,
        rightIcon1: menu,
      }}
    />
    <Example
      of={AppBar}
      title="logo"
      height={64}
      isCut
      props={{
        ...white,
        title: { titleType: 'logo', logoImage: pictures.logo, align: 'center' },
        rightIcon1: { ...menu, icon: 'menu' },
      }}
    />
    <Example
      of={AppBar}
      title="only the second right icon, with a border"
      height={64}
      isCut
      props={{
        ...white,
        bottomBorder: true,
        borderColor: '#222222',
        title: { text: 'お知らせ' },
        rightIcon2: { ...menu, icon: 'search' },
      }}
    />
    <Example
      of={AppBar}
      title="a long title gets smaller"
      height={64}
      isCut
      props={{
        ...white,
        title: { text: 'SNS口コミクーポンの設定と編集', align: 'center', styles: bold },
        leftIcon: back,
        rightIcon1: menu,
      }}
    />
    <Example
      of={AppBar}
      title="on a picture"
      height={110}
      isCut
      props={{
        barType: 'backgroundImage',
        backgroundImage: pictures.shop,
        title: { text: '青山店', styles: { text: { fontWeight: '700', color: '#ffffff' } } },
        leftIcon: back,
        v2: true,
      }}
    />
    <Example
      of={AppBar}
      title="see-through"
      height={64}
      isCut
      props={{
        ...white,
        barType: 'translucent',
        title: { text: 'メニュー', align: 'center' },
        leftIcon: back,
      }}
    />
    <Example of={TabNavigator} title="four tabs" height={56} isCut props={{ ...tabs, activeTab: 'tab0' }} />
    <Example
      of={TabNavigator}
      title="tab3 off, tab4 on"
      height={56}
      isCut
      props={{
        ...tabs,
        tab3: { ...tabs.tab3, enabled: false },
        tab4: { enabled: true, label: 'マイページ', icon: 'person', action: act },
        activeTab: 'tab4',
      }}
    />
  </>
);
