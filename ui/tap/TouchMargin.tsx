import { StyleSheet, View } from 'react-native';

interface Props {
  readonly width: number;
}

/** Inside something pressable, lets touches so far beside it count: the browser knows no other way. */
export const TouchMargin = ({ width }: Props) => (
  // Android would drop an empty view.
  <View collapsable={false} style={[styles.around, { inset: -width }]} />
);

const styles = StyleSheet.create({ around: { position: 'absolute' } });
