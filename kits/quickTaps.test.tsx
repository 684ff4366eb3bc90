import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { KitAction } from '../runner/definition/kit';
import { records } from './examples/records';
import { runnerProps } from './examples/runnerProps';
import { AppBar } from './material-components/AppBar/AppBar';
import { Button } from './material-components/Button/Button';
import { CardList } from './material-components/CardList/CardList';
import { Icon } from './material-components/Icon/Icon';
import { SimpleList } from './material-components/SimpleList/SimpleList';

/** An action that runs until it is told to end. */
function slowAction() {
  let end = () => {};
  const action = jest.fn<Promise<boolean>, []>(() => new Promise(resolve => (end = () => resolve(true))));
  return { action, end: async () => act(async () => end()) };
}

type Show = (action: KitAction) => ReactElement;
const tappable: readonly [string, Show][] = [
  ['button', action => <Button {...runnerProps} text="使う" action={action} />],
  ['icon', action => <Icon {...runnerProps} iconName="close" onPress={action} />],
  [
    'icon of a bar',
    action => <AppBar {...runnerProps} leftIcon={{ enabled: true, icon: 'close', action }} />,
  ],
  [
    'list row',
    action => <SimpleList {...runnerProps} items={records({ firstLine: { text: 'A' }, onPress: action })} />,
  ],
  [
    'card button',
    action => (
      <CardList
        {...runnerProps}
        items={records({ button1: { enabled: true, text: '編集', onPress: action } })}
      />
    ),
  ],
];

test.each(tappable)('two quick taps on a %s run its action once', async (_, show) => {
  const { action, end } = slowAction();
  render(show(action));
  const target = screen.getByRole('button');

  fireEvent.press(target);
  fireEvent.press(target);
  expect(action).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { busy: true })).toBeTruthy();

  await end();
  expect(screen.queryByRole('button', { busy: true })).toBeNull();
  fireEvent.press(target);
  expect(action).toHaveBeenCalledTimes(2);
  await end();
});

test('a button that can no longer be used finishes its action, and then takes no tap', async () => {
  const { action, end } = slowAction();
  const show = (usable: boolean) => <Button {...runnerProps} text="使う" usable={usable} action={action} />;
  render(show(true));
  fireEvent.press(screen.getByRole('button'));
  screen.rerender(show(false));
  expect(screen.getByRole('button')).toBeBusy();

  await end();
  expect(screen.getByRole('button')).toBeDisabled();
  fireEvent.press(screen.getByRole('button'));
  expect(action).toHaveBeenCalledTimes(1);
});
