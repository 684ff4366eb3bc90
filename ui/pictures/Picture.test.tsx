import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio, StyleSheet } from 'react-native';
import { Picture } from './Picture';

test.each([
  ['https://images/hana.jpg?orient', `&w=64&h=48&fit=crop&dpr=${PixelRatio.get()}`],
  ['https://elsewhere/hana.jpg', ''],
])('%s is asked for in the size that is drawn, if its host can do that', (uri, asked) => {
  render(<Picture source={{ uri }} style={{ width: 63.5, height: 48 }} />);
  expect(screen.root.props.source).toMatchObject({ uri: uri + asked });
});

test('a grey background shows until the picture is there, and again while another one loads', () => {
  const background = () => StyleSheet.flatten(screen.root.props.style).backgroundColor as string | undefined;
  const picture = (uri: string) => <Picture source={{ uri }} />;
  render(picture('https://elsewhere/hana.png'));
  const waiting = background();
  fireEvent(screen.root, 'load');
  expect([waiting, background()]).toEqual(['#f5f2ec', undefined]);
  screen.rerender(picture('https://elsewhere/yui.png'));
  expect(background()).toBe(waiting);
});

test('a picture that the line cut off is asked for again', () => {
  jest.useFakeTimers();
  render(<Picture source={{ uri: 'https://elsewhere/hana.png' }} />);
  const first = screen.root;
  fireEvent(first, 'error');
  act(() => jest.advanceTimersByTime(4000));
  expect(screen.root).not.toBe(first);
});
