import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../branding/styles';
import { Icon } from './Icon';

/** Fills its room, so that nothing beneath it shows through. */
export const ErrorView = ({ message }: { readonly message: string }) => (
  <View style={styles.room}>
    <View style={styles.medallion}>
      <Icon name="content-cut" size={28} color="#8a8a8a" />
    </View>
    <Text style={styles.message}>{message}</Text>
  </View>
);

const styles = StyleSheet.create({
  room: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    gap: 20,
    backgroundColor: '#f6f6f5',
  },
  medallion: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  message: { ...textStyles({ fontSize: 20, fontWeight: '500', color: '#222222', textAlignment: 'center' }) },
});
