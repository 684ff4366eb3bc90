import { act, renderHook } from '@testing-library/react-native';
import { useSights } from './useSights';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Each sign is what the camera sees for half a second: a code or nothing. */
test.each([
  ['a code held in view counts once', 'ssssssssssssssssssss', 's'],
  ['and again after it had left the view', 'ssss    ssss', 'ss'],
  ['the camera loses sight of it for a moment', 'ssss ssss', 's'],
  ['another code counts, too', 'ssssmmmm', 'sm'],
  ['but waits for the actions of the first', 'sm', 's'],
  ['and then has its turn', 'smmm', 'sm'],
  ['a code whose actions failed counts again while it is held in view', 'ffffffffff', 'ff'],
])('%s', async (_, views, reported) => {
  const report = jest.fn(
    (code: unknown) => new Promise<boolean>(resolve => setTimeout(resolve, 900, code !== 'f')),
  );
  const { result } = renderHook(() => useSights(report));
  for (const code of views) {
    if (code !== ' ') act(() => result.current.onSight(code));
    await act(() => jest.advanceTimersByTimeAsync(500));
  }
  expect(report.mock.calls.join('')).toBe(reported);
});
