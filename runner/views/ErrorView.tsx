import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../branding/styles';

/** Fills its room, so that nothing beneath it shows through. */
export const ErrorView = ({ message }: { readonly message: string }) => (
  <View style={styles.room}>
    <Text style={textStyles({ fontSize: 24, color: '#666666', textAlignment: 'center' })}>{message}</Text>
  </View>
);

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, backgroundColor: '#ddd' },
});
