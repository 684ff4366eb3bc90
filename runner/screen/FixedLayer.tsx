import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import type { ScreenComponent } from '../definition/screen';
import { ObjectRenderer } from '../objects/ObjectRenderer';

interface Props {
  readonly component: ScreenComponent;
  /** How much lower than designed the layer begins. */
  readonly shift: number;
}

/**
 * The bars that stay while the body scrolls; touches go through where there is none. They are drawn above the
 * body, but come before it: a screen is read from its title on.
 */
export const FixedLayer = ({ component, shift }: Props) => (
  <View style={[styles.layer, { top: shift }]}>
    <KeyboardAvoidingView
      behavior="padding"
      enabled={component.keyboardBehavior === 'avoid'}
      keyboardVerticalOffset={shift}
      style={styles.room}
      pointerEvents="box-none"
    >
      {component.layout.fixed.map(object => (
        <ObjectRenderer key={object.id} object={object} component={component} />
      ))}
    </KeyboardAvoidingView>
  </View>
);

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1, pointerEvents: 'box-none' },
  room: { flex: 1 },
});
