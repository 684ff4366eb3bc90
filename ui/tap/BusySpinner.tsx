import { ActivityIndicator, StyleSheet, View, type ColorValue } from 'react-native';

/** Lies over the middle of what is being worked on; touches go through. */
export const BusySpinner = ({ color = '#999999' }: { readonly color?: ColorValue }) => (
  <View style={styles.over}>
    <ActivityIndicator color={color} />
  </View>
);

const styles = StyleSheet.create({
  over: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
