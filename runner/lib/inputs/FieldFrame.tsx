import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { backgroundStyles, borderStyles, shadowStyles, textStyles } from '../../branding/styles';
import { onceForEach } from '../../data/pure/onceForEach';
import type { CommonAttributes, InputAttributes } from '../../definition/object';
import { ownEvents } from './ownEvents';

type FieldAttributes = Omit<InputAttributes, 'defaultValue'> & Pick<CommonAttributes, 'height'>;

interface Props {
  readonly attributes: FieldAttributes;
  readonly box: ViewStyle;
  readonly focused: boolean;
  readonly children: ReactNode;
}

/** The frame that every field to type or choose in has. */
export function FieldFrame({ attributes, box, focused, children }: Props) {
  const { frame, ring } = frameOf(attributes);
  return (
    <View {...ownEvents} style={[frame, box, focused && ring]}>
      {children}
    </View>
  );
}

const frameOf = onceForEach((attributes: FieldAttributes) => {
  const border = borderStyles(attributes);
  const ringColor = attributes.invalid ? border.borderColor : (attributes.color ?? '#222222');
  return StyleSheet.create({
    frame: {
      ...border,
      ...backgroundStyles({ backgroundColor: '#fff', ...attributes }),
      ...shadowStyles(attributes),
      height: attributes.height,
      overflow: 'hidden',
    },
    ring: { borderColor: ringColor, boxShadow: `0 0 0 1px ${ringColor}` },
  });
});

/** What fills the frame. */
export const inFrame = { flexGrow: 1, width: '100%' } as const;

/** The text inside the frame. */
export const fieldText = onceForEach((attributes: FieldAttributes) => {
  const { padding = 0, multiline } = attributes;
  return {
    ...textStyles(attributes),
    ...inFrame,
    paddingTop: multiline ? padding : 0,
    paddingBottom: multiline ? padding : 0,
    paddingLeft: padding,
    paddingRight: padding,
  } as const;
});
