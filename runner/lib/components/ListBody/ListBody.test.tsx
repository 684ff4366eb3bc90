/*
 * Checks when a screen is turned into one long list, and how that list behaves once drawn. The
 * first test calls `getListBody` on several screens; the second draws its result with `ListBody`
 * and drives it through the store: records arrive, a pull refreshes, and an input hides the list.
 * Texts are read in drawing order, so they also show that the neighbours stay around the rows.
 */
import { screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { BodyScrollProvider } from '../../../context/bodyScroll';
import { binding, data, field, rowOf } from '../../../data/testing/salon';
import { fulfilled } from '../../../data/store/asyncEvents';
import { changeValue } from '../../../data/store/formInputs';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { getListBody } from '../../../objects/listScreen';
import { drawScreen } from '../../testing/drawScreen';
import { ListBody } from './ListBody';

/**
 * Ties the list's visibility to the input `filter`: the rows show while that input is unset and go
 * once it holds "x".
 */
const whileShown = {
  ...binding('shown', { type: 'input', dataType: 'text', objectId: 'filter' }),
  bindingType: 'visibility',
  comparator: '==',
};

const list = objectOf('list', 0, 20, {
  type: 'list',
  dataBinding: binding('coupons', data('coupons'), { bindingType: 'list' }),
  attributes: { visibility: whileShown },
  children: [
    objectOf('title', 0, 20, {
      attributes: { text: [binding('title', field(rowOf('coupons', 'list'), 'title'))] },
    }),
  ],
});
const grid = objectOf('grid', 0, 20, { type: 'list', attributes: { listType: 'grid' } });
const above = objectOf('above', 0, 20);
const below = objectOf('below', 0, 20);

const inFlow = (...children: Parameters<typeof screenOf>[0]) => ({
  ...screenOf(children),
  layoutVersion: '',
});

// A grid doesn't count as the single list: beside `list` it is allowed, alone it gives null. Two
// lists give null too, and so does a lone list on a screen without the override from `inFlow`.
test('only a screen in the flow with a single list is one long list', () => {
  expect(getListBody(inFlow(above, list, grid, below))?.type).toBe('listBody');
  expect([inFlow(above, grid), inFlow(list, list), screenOf([list])].map(getListBody)).toEqual([
    null,
    null,
    null,
  ]);
});

test('what stands around the list scrolls with its rows, and stays while the list is hidden', async () => {
  const component = inFlow(above, list, below);
  // Holds the listener that the component registers last, so that the test decides when the screen
  // counts as loaded.
  let tellLoaded = () => {};
  const setDirty = jest.fn();
  const scroll = { setView: () => {}, scrolling: {}, above: 0, below: 20 };
  const Body = (props: BaseProps<'listBody'>) => (
    <BodyScrollProvider value={scroll}>
      <ListBody {...props} />
    </BodyScrollProvider>
  );
  const { store, settle } = await drawScreen(
    { ...component, layout: { body: [getListBody(component) as never], fixed: [] } },
    {
      classes: { listBody: Body },
      context: {
        setDirty,
        whenLoaded: listener => {
          tellLoaded = listener;
          return () => {};
        },
      },
    },
  );
  const texts = () => screen.getAllByText(/./).map(({ props }) => (props as { children: string }).children);
  expect(texts()).toEqual(['above', 'below']);
  await settle(() =>
    store.dispatch({
      type: fulfilled('FETCH_COLLECTION'),
      payload: [1, 2].map(id => ({ id, title: `Coupon ${id}` })),
      meta: { datasourceId: 'd', tableId: 'coupons', bindingId: ['list'], routeParams: {} },
    }),
  );
  expect(texts()).toEqual(['above', 'Coupon 1', 'Coupon 2', 'below']);

  // Looked up anew at each call, because the props of an earlier render would still hold the old
  // `refreshing`.
  const refresh = () =>
    screen.UNSAFE_getByType(RefreshControl).props as { refreshing: boolean; onRefresh(): void };
  await settle(() => refresh().onRefresh());
  expect([setDirty.mock.calls.length, refresh().refreshing]).toEqual([1, true]);
  // Nothing but this call ends the refresh: `setDirty` is a mock and loads nothing.
  await settle(() => tellLoaded());
  expect(refresh().refreshing).toBe(false);

  await settle(() => store.dispatch(changeValue('filter', 'x')));
  expect(texts()).toEqual(['above', 'below']);
});
