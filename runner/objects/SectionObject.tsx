import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { backgroundStyles, borderStyles, shadowStyles } from '../branding/styles';
import type { BaseProps } from '../context/baseProps';
import { ActionWrapper } from './ActionWrapper';

interface Props extends BaseProps<'section' | 'image' | 'line' | 'ellipse' | 'shape'> {
  /** A picture, say, that fills the frame behind the children. */
  readonly background?: ReactNode;
  readonly shape?: ViewStyle;
}

/** A rectangle with fill, border and shadow, around its children. */
export function SectionObject({ object, box, background, shape, children }: Props) {
  const { attributes } = object;
  const border = borderStyles(attributes);
  return (
    <ActionWrapper object={object} box={box}>
      <View
        style={[box, backgroundStyles(attributes), border, shadowStyles(attributes), shape, styles.frame]}
      >
        {background && (
          <View style={[styles.background, { borderRadius: border.borderRadius }]}>{background}</View>
        )}
        {children}
      </View>
    </ActionWrapper>
  );
}

const styles = StyleSheet.create({
  frame: { pointerEvents: 'box-none' },
  background: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
});
