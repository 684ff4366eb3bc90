import { fireEvent, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import type { RunnerContext } from '../../../context/runnerContext';
import { fulfilled } from '../../../data/store/asyncEvents';
import { getScreenPushTree } from '../../../data/store/pushTreeMap';
import { app, binding, data, field, rowOf } from '../../../data/testing/salon';
import { startService } from '../../../data/testing/startService';
import { aMoment, until } from '../../../data/testing/until';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { List } from './List';

const coupons = Array.from({ length: 25 }, (_, index) => ({ id: index + 1, title: `Coupon ${index + 1}` }));

let service: Awaited<ReturnType<typeof startService>>;
let isOffline = false;
/** What the replies with later pages wait for. */
let later: Promise<unknown> | undefined;

beforeEach(async () => {
  isOffline = false;
  later = undefined;
  service = await startService(async ({ url }) => {
    if (isOffline) return null;
    const query = new URL(url, 'http://service').searchParams;
    const offset = Number(query.get('offset'));
    if (offset > 0) await later;
    return { body: coupons.slice(offset, offset + Number(query.get('limit'))) };
  });
});

afterEach(() => {
  jest.useRealTimers();
  service.stop();
});

const title = { text: [binding('title', field(rowOf('coupons', 'list'), 'title'))] };

async function drawPagedList() {
  const dataBinding = binding('coupons', data('coupons'), {
    bindingType: 'list',
    options: { manualPagination: true, pageSize: 10 },
  });
  const list = objectOf('list', 0, 20, {
    type: 'list',
    dataBinding,
    children: [objectOf('title', 0, 20, { attributes: title })],
  });
  const component = {
    ...screenOf([list, objectOf('below', 36, 20)]),
    dataBindings: { list: dataBinding },
    actions: {},
  };
  let tellLoaded = () => {};
  const context: Partial<RunnerContext> = {
    getApp: () => app,
    getDatasources: () => app.datasources,
    getBaseURL: () => service.baseURL,
    whenLoaded: listener => {
      tellLoaded = listener;
      listener();
      return () => {};
    },
  };
  const drawn = await drawScreen(component, { context, classes: { list: List } });
  const asked = (count: number) => drawn.settle(() => until(() => service.asked.length >= count));
  const turn = (name: RegExp) => drawn.settle(() => fireEvent.press(screen.getByRole('button', { name })));
  return { ...drawn, asked, turn, refetch: () => drawn.settle(() => tellLoaded()) };
}

const shown = () =>
  screen.getAllByText(/^Coupon/).map(({ props }) => (props as { children: string }).children);
const offsets = () =>
  service.asked.map(({ url }) => Number(new URL(url, 'http://service').searchParams.get('offset')));

test('25 records come in pages of 10, 10 and 5, each before it is asked for', async () => {
  const { asked, turn } = await drawPagedList();
  await asked(2);
  await screen.findByText('1 / 2');
  expect(shown()).toEqual(coupons.slice(0, 10).map(coupon => coupon.title));

  await turn(/next/i);
  expect(shown()).toEqual(coupons.slice(10, 20).map(coupon => coupon.title));
  await asked(4);
  await screen.findByText('2 / 3');
  expect(offsets()).toEqual([0, 10, 10, 20]);
  expect(service.asked[0]?.url).not.toMatch(/componentId|bindingIds|version/);

  isOffline = true;
  await turn(/next/i);
  expect(shown()).toEqual(coupons.slice(20).map(coupon => coupon.title));
  expect(screen.getByRole('button', { name: /next/i })).toBeDisabled();
  await turn(/previous/i);
  expect(shown()).toEqual(coupons.slice(10, 20).map(coupon => coupon.title));
});

test('while the page on show is fetched again, the number of pages stays', async () => {
  const { asked, refetch, settle } = await drawPagedList();
  await asked(2);
  await screen.findByText('1 / 2');
  let goOn = () => {};
  later = new Promise<void>(resolve => (goOn = resolve));
  await refetch();
  await asked(4);
  expect(offsets()).toEqual([0, 10, 0, 10]);
  expect(screen.getByText('1 / 2')).toBeVisible();
  await settle(goOn);
});

/** Records that the screen has fetched for a list. */
const arrived = (count: number) => ({
  type: fulfilled('FETCH_COLLECTION'),
  payload: Array.from({ length: count }, (_, id) => ({ id, title: `Coupon ${id}` })),
  meta: { datasourceId: 'd', tableId: 'coupons', bindingId: ['list'], routeParams: {} },
});

test('a list whose records can’t come yet says so, and brings them by itself', async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['queueMicrotask'] });
  isOffline = true;
  const { asked, settle } = await drawPagedList();
  await asked(1);
  await settle(aMoment);
  expect(screen.UNSAFE_getByType(ActivityIndicator)).toBeTruthy();

  isOffline = false;
  await settle(() => jest.advanceTimersByTime(10_000));
  await asked(3);
  await settle(aMoment);
  expect(shown()).toHaveLength(10);
});

test('rows that are not drawn yet take as much room as those that are', async () => {
  const dataBinding = binding('coupons', data('coupons'), { bindingType: 'list' });
  const never = {
    ...binding('never', field(rowOf('coupons', 'list'), 'isHidden', 'boolean')),
    bindingType: 'visibility',
    comparator: 'true',
  };
  const children = [
    objectOf('title', 0, 100, { attributes: title }),
    objectOf('hidden', 100, 300, { attributes: { visibility: never } }),
  ];
  const list = objectOf('list', 0, 400, { type: 'list', dataBinding, children });
  const { store, settle } = await drawScreen(screenOf([list, objectOf('below', 400, 20)]), {
    classes: { list: List },
  });
  await settle(() => store.dispatch(arrived(1000)));
  expect(shown().length).toBeLessThan(30);
  expect(getScreenPushTree(store.getState(), 'screen').nodes.below?.y).toBe(100_000);
});

test('a list in the fixed layer keeps its rows while the body scrolls away below it', async () => {
  const list = objectOf('list', 0, 20, {
    type: 'list',
    dataBinding: binding('coupons', data('coupons'), { bindingType: 'list' }),
    children: [objectOf('title', 0, 20, { attributes: title })],
  });
  const { store, settle, scrollWindow } = await drawScreen(screenOf([], [list]), { classes: { list: List } });
  await settle(() => store.dispatch(arrived(3)));
  await settle(() => scrollWindow.moveTo(5000, 844));
  expect(shown()).toHaveLength(3);
});
