import { StyleSheet, View } from 'react-native';
import { usePaymentSdk, type CardFieldProps } from '../sdk/contract';

/** The payment SDK's card field. */
export function CardInput({ onChange }: CardFieldProps) {
  const { CardField } = usePaymentSdk();
  return (
    <View style={styles.place}>
      <CardField onChange={onChange} />
    </View>
  );
}

/** What stands there while there is no SDK. */
export const EmptyCardInput = () => <View style={[styles.place, styles.empty]} />;

const styles = StyleSheet.create({
  place: { marginBottom: 15 },
  empty: { height: 50, backgroundColor: '#f5f5f5' },
});
