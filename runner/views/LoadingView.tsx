import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLasting } from '../../ui/tap/useLasting';

export const LoadingView = () => (
  <View style={styles.room}>
    {useLasting(true) && (
      <ActivityIndicator size="large" color="#999999" accessibilityLabel="Loading..." style={styles.disc} />
    )}
  </View>
);

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // So that it can be seen over a page's objects, too.
  disc: {
    padding: 6,
    borderRadius: 24,
    backgroundColor: '#ffffff',
    boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.16)',
  },
});
