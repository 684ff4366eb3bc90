import { StyleSheet, View } from 'react-native';
import { TapsRest } from '../../../ui/tap/TapsRest';
import { CardButton } from '../controls/CardButton';
import { Words } from '../controls/Words';

/** What the bank of some cards asks their owner before each payment. */
export const Question = ({ answer }: { readonly answer: (isApproved: boolean) => void }) => (
  <View role="alert" style={styles.box}>
    <Words style={styles.text}>Your bank asks: do you want to make this payment?</Words>
    {/* All else on the page rests until the payment has ended. */}
    <TapsRest value={false}>
      <CardButton title="Confirm payment" handlePress={() => answer(true)} />
      <CardButton title="Refuse" backgroundColor="#e0e0e0" handlePress={() => answer(false)} />
    </TapsRest>
  </View>
);

const styles = StyleSheet.create({
  box: { paddingTop: 15, borderTopWidth: 1, borderColor: '#e0e0e0' },
  text: { paddingBottom: 15, fontSize: 14, fontWeight: '600', color: '#222222' },
});
