import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { backgroundStyles, borderStyles, shadowStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { onceForEach } from '../../../data/pure/onceForEach';
import type { BoxStyle } from '../../../definition/style';
import { ActionWrapper } from '../../ActionWrapper';

interface Props extends BaseProps<'shape' | 'line' | 'ellipse' | 'section' | 'image'> {
  /** A picture, say, that fills the shape behind the children. */
  readonly background?: ReactNode;
}

/** A rectangle or an ellipse with fill, border and shadow, around its children. */
export function Shape({ object, box, background, children }: Props) {
  const { frame, behind } = stylesOf(object.attributes);
  return (
    <ActionWrapper object={object} box={box}>
      <View style={[box, frame, object.type === 'ellipse' && styles.round]}>
        {background && <View style={behind}>{background}</View>}
        {children}
      </View>
    </ActionWrapper>
  );
}

const styles = StyleSheet.create({ round: { borderRadius: '50%' } });

const stylesOf = onceForEach((attributes: BoxStyle) => {
  const border = borderStyles(attributes);
  return StyleSheet.create({
    frame: {
      ...backgroundStyles(attributes),
      ...border,
      ...shadowStyles(attributes),
      ...(border.borderRadius ? { overflow: 'hidden' } : {}),
    },
    behind: {
      position: 'absolute',
      inset: 0,
      overflow: 'hidden',
      pointerEvents: 'none',
      borderRadius: border.borderRadius,
    },
  });
});
