import { fireEvent, screen } from '@testing-library/react-native';
import { getValue } from '../data/store/formInputs';
import { getCurrentToast, showToast } from '../data/store/toasts';
import type { ActionItem } from '../definition/action';
import { objectOf, screenOf, type Sketch } from '../layout/testing/screenOf';
import { drawScreen } from './testing/drawScreen';

const group = (...actions: readonly ActionItem[]) => ({ type: 'action', eventType: 'tap', actions }) as const;

const set = (inputId: string, source: string): ActionItem => ({
  id: `${inputId} ${source}`,
  actionType: 'setInputValue',
  options: { inputId, source },
});

async function drawTappable(sketch: Sketch) {
  const told: string[] = [];
  const drawn = await drawScreen(screenOf([objectOf('tap me', 0, 20, sketch)]), {
    context: {
      disableAnalytics: true,
      getBindings: () => ({ 'd.t': 7 }),
      setDirty: () => told.push('refetch'),
      navigate: ({ target, params }) => told.push(`${target} ${JSON.stringify(params)}`),
    },
  });
  const tap = () => fireEvent.press(screen.getByText('tap me'));
  return { ...drawn, told, tap };
}

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

test('a tap starts all groups together, once, and refetches after the last', async () => {
  const actions = { one: group(set('a', '1'), set('a', '2')), two: group(set('b', '3')) };
  const { store, settle, told, tap } = await drawTappable({ actions });
  await settle(async () => {
    tap();
    tap();
    expect(told).toEqual([]);
    await pause(50);
  });
  expect([getValue(store.getState(), 'a'), getValue(store.getState(), 'b')]).toEqual(['2', '3']);
  expect(told).toEqual(['refetch']);
});

test('a tap takes away what was told of the one before', async () => {
  const { store, settle, tap } = await drawTappable({ actions: { one: group(set('a', '1')) } });
  store.dispatch(showToast('Action Cannot Be Completed'));
  await settle(tap);
  expect(getCurrentToast(store.getState())).toBeNull();
});

test('a link is followed at once, with the records around the object', async () => {
  const { settle, told, tap } = await drawTappable({ link: { target: 'next' } });
  tap();
  expect(told).toEqual(['next {"d.t":7}']);
  await settle();
  await settle(tap);
  expect(told).toHaveLength(2);
});

test('an object without actions is no button', async () => {
  await drawTappable({});
  expect(screen.queryByRole('button')).toBeNull();
});
