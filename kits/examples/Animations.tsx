import { StyleSheet, View } from 'react-native';
import { animations } from '../../app/animations/animations';
import { Lottie } from '../lottie/Lottie/manifest';
import { Example } from './Example';

export const Animations = () => (
  <View style={styles.row}>
    {Object.keys(animations).map(name => (
      <Example
        key={name}
        of={Lottie}
        title={name}
        width={176}
        height={176}
        props={{ name, animations, animation: { loop: true } }}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingHorizontal: 11 },
});
