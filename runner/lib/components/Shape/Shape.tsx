import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { backgroundStyles, borderStyles, shadowStyles } from '../branding/styles';
import type { BaseProps } from '../context/baseProps';
import type { BoxStyle } from '../definition/style';
import { ActionWrapper } from './ActionWrapper';
import { onceForEach } from '../data/pure/onceForEach';

interface Props extends BaseProps<'section' | 'image' | 'line' | 'ellipse' | 'shape'> {
  /** A picture, say, that fills the frame behind the children. */
  readonly background?: ReactNode;
  readonly shape?: ViewStyle;
}

/** A rectangle with fill, border and shadow, around its children. */
export function SectionObject({ object, box, background, shape, children }: Props) {
  const { frame, behind } = stylesOf(object.attributes);
  return (
    <ActionWrapper object={object} box={box}>
      <View style={[box, frame, shape]}>
        {background && <View style={behind}>{background}</View>}
        {children}
      </View>
    </ActionWrapper>
  );
}

const stylesOf = onceForEach((attributes: BoxStyle) => {
  const border = borderStyles(attributes);
  return StyleSheet.create({
    frame: { ...backgroundStyles(attributes), ...border, ...shadowStyles(attributes) },
    behind: {
      position: 'absolute',
      inset: 0,
      overflow: 'hidden',
      pointerEvents: 'none',
      borderRadius: border.borderRadius,
    },
  });
});
