/*
 * Checks how a container section's background style decides its look. Each case draws a section
 * around one text, then climbs from that text through its ancestors to find the frame, and
 * compares border, shadow and number of pictures with what is expected.
 */
import { screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { SectionAttributes } from '../../../definition/object';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';

/**
 * The same border and shadow go into each case, so a missing one in the result comes from the
 * background style alone.
 */
const look: SectionAttributes = {
  purpose: 'container',
  borderWidth: 2,
  borderColor: '#222222',
  shadow: true,
};
const picture = { imageType: 'url', imageURL: 'https://example.com/a.png' } as const;

test.each([
  ['a colour', { backgroundStyle: 'color' }, { borderWidth: 2, hasShadow: true, pictures: 0 }],
  ['nothing', { backgroundStyle: 'none' }, { borderWidth: 0, hasShadow: false, pictures: 0 }],
  ['a picture', { backgroundStyle: 'image', ...picture }, { borderWidth: 2, hasShadow: true, pictures: 1 }],
])('a container with %s behind its children', async (_, background, expected) => {
  // The picture carries this name as its label, by which it is counted below.
  const attributes = { ...look, ...background, accessibleName: 'behind' };
  const children = [objectOf('text', 0, 20)];
  await drawScreen(screenOf([objectOf('container', 0, 100, { type: 'section', attributes, children })]));

  const styles: ViewStyle[] = [];
  for (let view = screen.getByText('text').parent; view; view = view.parent)
    styles.push(StyleSheet.flatten(view.props.style as ViewStyle) ?? {});
  // The list runs from the text outwards, so this is the nearest ancestor that sets a border
  // width, even one of 0.
  const frame = styles.find(style => style.borderWidth !== undefined);
  expect({
    borderWidth: frame?.borderWidth,
    hasShadow: frame?.boxShadow !== undefined,
    pictures: screen.queryAllByLabelText('behind').length,
  }).toEqual(expected);
});
