import { initializeStore } from '../appStore';
import { testDevice } from '../testing/device';
import { logout } from './auth';
import { changeValue, getFormInputs, getValue, resetValue, setDefaultValue } from './formInputs';
import { getRandomSeed, resetRandomNumbers } from './random';
import { isResting, restDuring } from './resting';
import { getCurrentToast, showToast } from './toasts';

const openStore = () => {
  const { dispatch, getState } = initializeStore(testDevice());
  return { dispatch, getState, shop: () => getValue(getState(), 'shop') };
};

test('an input gives its default until something is chosen; a reset leaves neither', () => {
  const { dispatch, getState, shop } = openStore();
  dispatch(setDefaultValue('shop', 3));
  expect([shop(), getFormInputs(getState())]).toEqual([3, { shop: 3 }]);
  dispatch(changeValue('shop', null));
  dispatch(setDefaultValue('shop', 4));
  expect(shop()).toBeNull();
  const before = getFormInputs(getState());
  dispatch(changeValue('shop', null));
  dispatch(showToast('a'));
  expect(getFormInputs(getState())).toBe(before);
  dispatch(resetValue('shop'));
  expect([shop(), getFormInputs(getState())]).toEqual([undefined, {}]);
});

test('the next member finds nothing that this one typed', () => {
  const { dispatch, shop } = openStore();
  dispatch(changeValue('shop', 3));
  dispatch(logout(['d1']));
  expect(shop()).toBeUndefined();
});

test('two toasts with the same text are two', () => {
  const { dispatch, getState } = openStore();
  dispatch(showToast('No'));
  const first = getCurrentToast(getState());
  dispatch(showToast('No'));
  expect(getCurrentToast(getState())?.id).not.toBe(first?.id);
});

test('a screen draws new random numbers when it is reset, and all do after a way back', () => {
  const { dispatch, getState } = openStore();
  const seeds = () => ['lottery', 'home'].map(screen => getRandomSeed(getState(), screen));
  const [lottery, home] = seeds();
  dispatch(resetRandomNumbers('lottery'));
  expect(seeds()[0]).not.toBe(lottery);
  expect(seeds()[1]).toBe(home);
  dispatch(resetRandomNumbers());
  expect(new Set([...seeds(), home]).size).toBe(2);
});

test('a screen rests while something must come to its end, but for 5 seconds at most', async () => {
  jest.useFakeTimers();
  const { dispatch, getState } = openStore();
  let finish = () => {};
  const short = dispatch(restDuring(new Promise<void>(resolve => (finish = resolve)), 'card'));
  const endless = dispatch(restDuring(new Promise(() => {}), 'card'));
  finish();
  expect(await short).toBe(true);
  await jest.advanceTimersByTimeAsync(4_999);
  expect(['card', 'home'].map(screen => isResting(getState(), screen))).toEqual([true, false]);
  await jest.advanceTimersByTimeAsync(1);
  expect(await endless).toBe(false);
  expect(isResting(getState(), 'card')).toBe(false);
  jest.useRealTimers();
});
