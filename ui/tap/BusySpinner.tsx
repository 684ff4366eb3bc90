import { ActivityIndicator, StyleSheet, View, type ColorValue } from 'react-native';

interface Props {
  readonly color?: ColorValue;
  /** On a white disc it can be seen over pictures, too. */
  readonly onDisc?: boolean;
}

/** Lies over the middle of what is being worked on; touches go through. */
export const BusySpinner = ({ color = '#999999', onDisc = false }: Props) => (
  <View style={styles.over}>
    <View style={onDisc && styles.disc}>
      <ActivityIndicator size="small" color={color} />
    </View>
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
  disc: {
    padding: 8,
    borderRadius: 18,
    backgroundColor: '#ffffff',
    boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.16)',
  },
});
