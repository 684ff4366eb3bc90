import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLasting } from '../../ui/tap/useLasting';

export const LoadingView = () => (
  <View style={styles.room}>
    {useLasting(true) && <ActivityIndicator size="large" color="#999999" accessibilityLabel="Loading..." />}
  </View>
);

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
