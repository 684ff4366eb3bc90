import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { runnerProps } from '../../examples/runnerProps';
import { AppBar } from './AppBar';
import { hexToRGBA } from './hexToRGBA';
import type { AppBarProps } from './manifest';

const on = { enabled: true, icon: 'search' } as const;

const styleOf = (element: ReactTestInstance | null) => StyleSheet.flatten<ViewStyle>(element?.props.style);

/** The nearest drawn view around an element. */
function viewAround(element: ReactTestInstance): ReactTestInstance | null {
  let around = element.parent;
  while (around && typeof around.type !== 'string') around = around.parent;
  return around;
}

const show = (props: Partial<AppBarProps>) => render(<AppBar {...runnerProps} {...props} />);

test.each([
  ['no icon', {}, 12, 12],
  ['only the second right icon', { rightIcon2: on }, 12, 72],
  ['only the left icon', { leftIcon: on }, 72, 72],
  ['both right icons', { rightIcon1: on, rightIcon2: on }, 12, 100],
  ['a slot that is off', { rightIcon1: { ...on, enabled: false } }, 12, 12],
])('the title keeps clear of %s', (_, slots, left, right) => {
  show({ ...slots, title: { text: 'お知らせ' } });
  expect(styleOf(viewAround(screen.getByRole('heading')))).toMatchObject({
    marginLeft: left,
    marginRight: right,
  });

  show({ ...slots, title: { text: 'お知らせ', align: 'center' } });
  expect(styleOf(viewAround(screen.getByRole('heading')))).toMatchObject({
    marginLeft: right,
    marginRight: right,
  });
});

test('a border makes the bar higher, and a notch lifts it', () => {
  const bar = () => styleOf(screen.root.children[0] as ReactTestInstance);
  show({ v2: true });
  expect(styleOf(screen.root)).toEqual({ marginTop: -20 });
  expect(bar()).toMatchObject({ height: 106, marginTop: -30, backgroundColor: 'blue' });

  show({ bottomBorder: true, _layoutGuides: { top: 47, bottom: 34 } });
  expect(bar()).toMatchObject({ height: 107, borderBottomWidth: 1, marginTop: -40 });

  show({ bottomBorder: true, barType: 'backgroundImage' });
  expect(bar()).toMatchObject({ height: 181 });
});

test.each([
  ['#123456', 'rgba(18, 52, 86, 0.5)'],
  ['#fff', 'rgba(255, 255, 255, 0.5)'],
  ['rgba(44, 44, 44, 1)', 'rgba(44, 44, 44, 0.5)'],
])('%s can be seen through', (color, expected) => {
  expect(hexToRGBA(color, 0.5)).toBe(expected);
});
