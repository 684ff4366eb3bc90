import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import type { IconName } from '../../../ui/icons/iconProps';
import { Words } from './Words';

const grounds = { success: '#00a000', error: '#dd3300', info: '#1e90ff' };

interface Props {
  readonly type: keyof typeof grounds;
  readonly icon?: IconName;
  readonly header?: string;
  readonly text?: string;
}

/** A message of a payment form. */
export const Banner = ({ type, icon, header, text }: Props) => (
  <View
    role={type === 'error' ? 'alert' : 'status'}
    style={[styles.banner, { backgroundColor: grounds[type] }]}
  >
    {icon && <Icon name={icon} size={28} color="#ffffff" />}
    <View style={styles.words}>
      {header && <Words style={styles.header}>{header}</Words>}
      {text && <Words style={styles.text}>{text}</Words>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    marginBottom: 15,
    padding: 15,
    borderRadius: 5,
  },
  words: { flex: 1 },
  header: { fontSize: 16, fontWeight: '700', color: '#ffffff' },
  text: { fontSize: 14, fontWeight: '600', color: '#ffffff' },
});
