/*
 * Draws an object's box and puts an optional background and the children into it, in that order,
 * so that the children lie on top. `ActionWrapper` hands over the placing styles, to which the
 * look made from the attributes is added. An ellipse is the same frame with its corners rounded
 * fully.
 */
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { backgroundStyles, borderStyles, shadowStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { onceForEach } from '../../../data/pure/onceForEach';
import type { BoxStyle } from '../../../definition/style';
import { Frame } from '../../../objects/placing/Frame';
import { ActionWrapper } from '../../ActionWrapper';

interface Props extends BaseProps<'shape' | 'line' | 'ellipse' | 'section' | 'image'> {
  /** A picture, say, that fills the shape behind the children. */
  readonly background?: ReactNode;
}

/** A rectangle or an ellipse with fill, border and shadow, around its children. */
export const Shape = ({ object, box, background, children }: Props) => (
  <ActionWrapper object={object} box={box}>
    {place => (
      <Frame
        isSolid
        style={{ ...place, ...lookOf(object.attributes), ...(object.type === 'ellipse' && round) }}
      >
        {background}
        {children}
      </Frame>
    )}
  </ActionWrapper>
);

/**
 * Spread last, so it replaces any radius from the attributes.
 */
const round: ViewStyle = { borderRadius: '50%' };

/**
 * Depends on the attributes alone; placing and object type are added outside.
 */
const lookOf = onceForEach((attributes: BoxStyle): ViewStyle => {
  // Kept apart because its radius also decides about clipping: with rounded corners, background
  // and children must not stick out.
  const border = borderStyles(attributes);
  return {
    ...backgroundStyles(attributes),
    ...border,
    ...shadowStyles(attributes),
    ...(border.borderRadius ? { overflow: 'hidden' } : {}),
  };
});
