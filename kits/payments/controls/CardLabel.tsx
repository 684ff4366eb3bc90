import { StyleSheet } from 'react-native';
import { Words } from './Words';

export const CardLabel = ({ children }: { readonly children: string }) => (
  <Words style={styles.label}>{children}</Words>
);

const styles = StyleSheet.create({
  label: { paddingBottom: 6, fontSize: 13, fontWeight: '600', color: '#616161' },
});
