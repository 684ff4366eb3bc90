import { StyleSheet, Text, type TextStyle } from 'react-native';
import { phraseBreaks } from '../../../branding/phraseBreaks';
import { textStyles } from '../../../branding/styles';
import type { BaseProps } from '../../../context/baseProps';
import { useBoundValue } from '../../../context/useBoundValue';
import { evaluateBinding } from '../../../data/bindings/evaluate';
import { onceForEach } from '../../../data/pure/onceForEach';
import { timingsWrapper } from '../../../data/pure/stepTimes';
import type { LabelAttributes } from '../../../definition/object';
import { getLineHeight } from '../../../definition/style';
import { ActionWrapper } from '../../ActionWrapper';
import { labelText } from './labelText';

/** So many characters are read at a glance: a heading, a short message. */
const SHORT = 50;

export function Label(props: BaseProps<'label'>) {
  const { object, box } = props;
  const { text } = object.attributes;
  return (
    <ActionWrapper object={object} box={box}>
      {typeof text === 'string' ? drawText(props, text) : <BoundText {...props} />}
    </ActionWrapper>
  );
}

function BoundText(props: BaseProps<'label'>) {
  const { attributes } = props.object;
  return drawText(props, useBoundValue(evaluateBinding, attributes.text));
}

const drawText = timingsWrapper(({ object, bindingData }: BaseProps<'label'>, text: unknown) => {
  const { attributes } = object;
  const shown = labelText(object, text, bindingData);
  return (
    <Text
      role={attributes.headingLevel && 'heading'}
      aria-level={attributes.headingLevel}
      selectable={attributes.selectable}
      numberOfLines={attributes.multiline === false ? 1 : undefined}
      style={shown.length > SHORT ? styleOfLong(attributes) : styleOfShort(attributes)}
    >
      {shown}
    </Text>
  );
}, 'label: render');

const styleOf = (attributes: LabelAttributes, more: TextStyle) => {
  const style = textStyles(attributes);
  const lines = {
    lineHeight: getLineHeight(style.fontSize),
    // An empty label keeps the room of its line.
    minHeight: Math.round(style.fontSize * 1.2),
  };
  return StyleSheet.create({ text: { ...style, ...lines, ...more } }).text;
};
const styleOfLong = onceForEach((attributes: LabelAttributes) => styleOf(attributes, {}));
const styleOfShort = onceForEach((attributes: LabelAttributes) => styleOf(attributes, phraseBreaks));
