import { fireEvent, screen } from '@testing-library/react-native';
import { app, binding, data, field, rowOf } from '../../../data/testing/salon';
import { startService } from '../../../data/testing/startService';
import { aMoment, until } from '../../../data/testing/until';
import type { Route } from '../../../definition/action';
import type { TableColumn } from '../../../definition/object';
import type { ScalarType } from '../../../definition/schema';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { Table } from './Table';

const trips = Array.from({ length: 25 }, (_, index) => ({ id: index + 1, title: `Trip ${index + 1}` }));
const first = { ...trips[0], isLiked: 'true', isBooked: true, ticket: { url: 'a1', filename: 'ticket.pdf' } };

const column = (fieldId: string, type: ScalarType = 'text'): TableColumn => ({
  label: `The ${fieldId}`,
  type,
  binding: binding(fieldId, field(rowOf('trips', 'table'), fieldId, type)),
});

async function openTable(columns: readonly TableColumn[]) {
  let refused = -1;
  const service = await startService(({ url }) => {
    const query = new URL(url, 'http://service').searchParams;
    const offset = Number(query.get('offset'));
    if (offset === refused) return { status: 403 };
    return { body: [first, ...trips.slice(1)].slice(offset, offset + Number(query.get('limit'))) };
  });
  const dataBinding = binding('trips', data('trips', { sort: { type: 'text', fieldId: 'id' } }), {
    bindingType: 'list',
  });
  const routes: Route[] = [];
  const table = objectOf('table', 0, 600, {
    type: 'table',
    dataBinding,
    link: { target: 'trip' },
    attributes: { columns },
  });
  const component = {
    ...screenOf([table]),
    objects: [{ id: 'table', type: 'table' as const }],
    dataBindings: { table: dataBinding },
    actions: {},
  };
  const drawn = await drawScreen(component, {
    classes: { table: Table },
    context: {
      getApp: () => app,
      getDatasources: () => app.datasources,
      getBaseURL: () => service.baseURL,
      navigate: route => void routes.push(route),
      whenLoaded: listener => {
        listener();
        return () => {};
      },
    },
  });
  /** Waits until the table has asked for so many pages, and has got them. */
  const settle = async (requests: number) => {
    await drawn.settle(() => until(() => service.asked.length >= requests));
    await drawn.settle(aMoment);
  };
  await settle(2);
  return {
    routes,
    stop: service.stop,
    refuse: (offset: number) => (refused = offset),
    async press(name: RegExp, requests = 0) {
      await drawn.settle(() => fireEvent.press(screen.getByRole('button', { name })));
      await settle(requests);
    },
    shown: () => screen.getAllByText(/^Trip/).length,
    offsets: () =>
      service.asked.map(({ url }) => Number(new URL(url, 'http://service').searchParams.get('offset'))),
  };
}

test('a turned page is there already, and one that was refused can be asked for again', async () => {
  const { press, shown, offsets, refuse, routes, stop } = await openTable([column('title')]);
  expect([shown(), offsets()]).toEqual([10, [0, 10]]);
  refuse(20);
  await press(/next/i, 3);
  expect([shown(), offsets()]).toEqual([10, [0, 10, 20]]);
  expect(screen.getByRole('button', { name: /next/i })).toBeDisabled();
  refuse(-1);
  await press(/again/i, 5);
  expect(screen.queryByText(/could not be loaded/i)).toBeNull();
  await press(/next/i, 6);
  expect(shown()).toBe(5);
  await press(/Trip 21/);
  expect(routes).toEqual([{ target: 'trip', params: { 'd.trips': 21 } }]);
  stop();
});

test('a cell shows what its type asks for; only a true flag is ticked', async () => {
  const { stop } = await openTable([
    column('title'),
    column('isLiked', 'boolean'),
    column('isBooked', 'boolean'),
    column('ticket', 'file'),
  ]);
  expect(screen.getByText('ticket.pdf')).toBeVisible();
  expect(screen.queryByLabelText('The isLiked')).toBeNull();
  expect(screen.getAllByLabelText('The isBooked')).toHaveLength(1);
  stop();
});
