import { Image, StyleSheet, View } from 'react-native';
import { AppBar } from '../../kits/material-components/AppBar/AppBar';
import { TabNavigator } from '../../kits/material-components/TabNavigator/TabNavigator';
import { font, useSurroundings } from './look';
import { useNavigation } from './navigation';

const look = { backgroundColor: '#ffffff', color: '#222222', shadow: true, v2: true };

interface Ways {
  readonly title?: string;
  readonly arrow?: boolean;
  readonly menu?: 'menu' | 'dehaze';
}

export function TopBar({ title, arrow = true, menu }: Ways) {
  const { navigate, back } = useNavigation();
  return (
    <View style={styles.top}>
      <AppBar
        {...useSurroundings()}
        {...look}
        {...(title && {
          title: {
            text: title,
            align: 'center',
            styles: { text: { fontFamily: font, fontSize: 20, fontWeight: '700' } },
          },
        })}
        {...(arrow && {
          leftIcon: {
            enabled: true,
            icon: 'arrow-back-ios',
            accessibleName: '戻る',
            action: async () => back(),
          },
        })}
        {...(menu && {
          rightIcon1: {
            enabled: true,
            icon: menu,
            accessibleName: 'マイページ',
            action: async () => navigate('myPage'),
          },
        })}
      />
      {!title && (
        <Image
          source={require('../../app/assets/logo.png')}
          resizeMode="contain"
          style={styles.logo}
          aria-label="Ostrel"
        />
      )}
    </View>
  );
}

const label = { label: { fontFamily: font, fontSize: 10 } };

export function TabBar() {
  const { navigate } = useNavigation();
  return (
    <View style={styles.tabs}>
      <TabNavigator
        {...useSurroundings()}
        activeTab="tab0"
        activeColor="#ffffff"
        inactiveColor="#bbb"
        backgroundColor="#222222"
        tab0={{ label: 'ホーム', icon: 'home', styles: label }}
        tab1={{
          enabled: true,
          label: 'クーポン',
          icon: 'credit-card',
          styles: label,
          action: async () => navigate('coupons'),
        }}
        tab2={{ enabled: true, label: 'メニュー', icon: 'menu-book', styles: label }}
        tab3={{ enabled: true, label: 'お知らせ', icon: 'notifications', styles: label }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  top: { height: 56, zIndex: 1 },
  logo: { position: 'absolute', top: 8, left: '50%', marginLeft: -60, width: 120, height: 40 },
  tabs: { height: 56 },
});
