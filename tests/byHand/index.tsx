import { AppRegistry, StyleSheet, View } from 'react-native';
import { Coupons } from './Coupons';
import { Home } from './Home';
import { MeProvider } from './me';
import { MyPage } from './MyPage';
import { Stack } from './navigation';

const screens = { home: Home, coupons: Coupons, myPage: MyPage };

/** Three screens as one would write them without a runner: what people feel of the app is measured against them. */
AppRegistry.registerComponent('ByHand', () => () => (
  <View style={styles.window}>
    <MeProvider>
      <Stack screens={screens} />
    </MeProvider>
  </View>
));
AppRegistry.runApplication('ByHand', { rootTag: document.getElementById('root') });

const styles = StyleSheet.create({ window: { flex: 1 } });
