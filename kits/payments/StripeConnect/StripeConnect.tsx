import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import { FontOfWords, Words } from '../controls/Words';
import { useConnection, type ConnectProps } from './useConnection';

const HEIGHT = 30;

export function StripeConnect(props: ConnectProps) {
  const { isSetUp, canConnect, problem, connect } = useConnection(props);
  const isConnected = props.connectedStripeAccount.value?.startsWith('acct_');
  return (
    <FontOfWords value={props._fonts.body}>
      {problem && (
        <View role="alert" style={styles.problem}>
          <Words style={styles.problemText}>{problem}</Words>
        </View>
      )}
      {!isSetUp || !(isConnected || canConnect) ? (
        <ActivityIndicator color="#28A0E5" />
      ) : isConnected ? (
        <Words style={styles.connected}>Stripe account connected!</Words>
      ) : (
        <Tappable
          action={connect}
          accessibleName="Connect with Stripe"
          hitSlop={hitSlopFor(HEIGHT)}
          spinner={null}
          style={styles.button}
          contentStyle={styles.content}
        >
          <View style={styles.icon}>
            <Icon name="credit-card" size={23} color="#ffffff" />
          </View>
          <Words style={styles.text}>Connect with Stripe</Words>
        </Tappable>
      )}
    </FontOfWords>
  );
}

const styles = StyleSheet.create({
  problem: { marginBottom: 16, padding: 16, borderRadius: 5, backgroundColor: '#dd3300' },
  problemText: { fontSize: 14, fontWeight: '600', color: '#ffffff' },
  connected: { fontSize: 14, color: '#222222' },
  button: {
    height: HEIGHT,
    alignSelf: 'flex-start',
    borderRadius: 4,
    backgroundColor: '#28A0E5',
  },
  content: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', paddingRight: 11 },
  icon: { marginHorizontal: 11 },
  text: { fontSize: 14, fontWeight: '700', color: '#ffffff' },
});
