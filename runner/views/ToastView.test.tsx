import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppContextProvider, type AppContext } from '../context/appContext';
import { initializeStore } from '../data/appStore';
import { changeValue } from '../data/store/formInputs';
import { showToast } from '../data/store/toasts';
import { testDevice } from '../data/testing/device';
import { ToastView } from './ToastView';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** What is drawn is brought up to date every tenth of a second. */
async function pass(seconds: number) {
  for (let tenth = 0; tenth < seconds * 10; tenth++) await act(() => jest.advanceTimersByTimeAsync(100));
}

test('a toast has its six seconds, whatever else happens, and so has the one that replaces it', async () => {
  const store = initializeStore(testDevice());
  const raise = (body: string) => act(async () => void store.dispatch(showToast(body)));
  render(
    <AppContextProvider value={{ getStore: () => store } as AppContext}>
      <ToastView />
    </AppContextProvider>,
  );

  await raise('first');
  await pass(3);
  await raise('second');
  expect(screen.queryByText('first')).toBeNull();
  await pass(3);
  await act(async () => void store.dispatch(changeValue('name', 'x')));
  await pass(2.4);
  expect(screen.getByText('second')).toBeOnTheScreen();
  await pass(0.7);
  expect(screen.queryByText('second')).toBeNull();

  await raise('third');
  fireEvent.press(screen.getByText('third'));
  await pass(0.3);
  expect(screen.queryByText('third')).toBeNull();
});
