import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { POLL_INTERVAL } from '../../../data/pure/schedule';
import { WebPage } from './WebPage';

// Native code, which tests don't have.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ default: {} }));

afterEach(() => jest.useRealTimers());

test('a page that didn’t come says so, and is loaded again by itself', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  render(<WebPage address="https://booking.example/" name="予約" onLoad={() => {}} />);
  const failure = { nativeEvent: { code: -2 }, persist() {}, isDefaultPrevented: () => false };
  const words = () => screen.queryAllByText(/./).map(text => text.props.children as unknown);
  for (const _ of ['at first', 'again']) {
    fireEvent(screen.getByLabelText('予約'), 'loadingError', failure);
    expect(words()).toEqual(['Could not be loaded.']);
    act(() => jest.advanceTimersByTime(POLL_INTERVAL));
    expect(words()).toEqual([]);
  }
});
