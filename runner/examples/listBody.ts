import { NAVIGATION_BACK } from '../definition/action';
import type { Binding, DataSource } from '../definition/binding';
import type { LayoutObject, LayoutObjectOf } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { datasourceId, tables } from './tables';

/*
 * A screen whose objects stand in the flow. The builders write none of these, so this is the record itself.
 */

const { id: tableId, fields } = tables.Trips;
const LIST = 'all trips';

const trips: Binding = {
  id: 'trips of the list',
  type: 'binding',
  bindingType: 'list',
  source: {
    type: 'data',
    dataType: 'list',
    datasourceId,
    tableId,
    sort: { type: 'dateOnly', fieldId: fields.Departure.id },
  },
  options: { paginate: true },
};

const ofRow: DataSource = {
  type: 'data',
  dataType: 'object',
  datasourceId,
  tableId,
  selector: { type: 'LIST_ITEM_SELECTOR', listObjectId: LIST },
};

const readRow = (fieldId: string): Binding => ({
  id: `${fieldId} of the row`,
  type: 'binding',
  bindingType: 'setText',
  source: { type: 'field', dataType: 'text', fieldId, source: ofRow },
});

const object = <T extends LayoutObject['type']>(
  type: T,
  id: string,
  more: Partial<LayoutObjectOf<T>> = {},
): LayoutObject =>
  ({
    id,
    type,
    layout: { width: '100%' },
    responsivity: {
      verticalScaling: 'VARIABLE_HEIGHT',
      horizontalScaling: 'SCALES_WITH_PARENT',
      verticalPositioning: 'TOP',
    },
    actions: {},
    ...more,
    attributes: { width: 390, height: 20, ...more.attributes },
  }) as unknown as LayoutObject;

const text = (id: string, shown: string | Binding, look: object = {}) =>
  object('label', id, {
    layout: { marginLeft: 16, marginTop: 4 },
    attributes: { text: typeof shown === 'string' ? shown : [shown], fontSize: 14, ...look } as never,
  });

const body = object('wrapper', 'list body', {
  children: [
    text('back', 'Back', { fontSize: 16, fontWeight: '600' }),
    text('title', 'All trips, one below the other', { fontSize: 20, fontWeight: '700', headingLevel: 1 }),
    object('list', LIST, {
      layout: { marginTop: 24, marginBottom: 8 },
      dataBinding: trips,
      attributes: { rowMargin: 16 } as never,
      children: [
        object('group', 'trip', {
          children: [
            text('name', readRow(fields.Name.id), { fontWeight: '600' }),
            text('departure', readRow(fields.Departure.id), { color: '#757575' }),
          ],
        }),
      ],
    }),
    text('end', 'That was the last one on show.'),
  ].map(child =>
    child.id === 'back'
      ? {
          ...child,
          actions: {
            back: {
              type: 'action' as const,
              eventType: 'tap' as const,
              actions: [
                { id: 'go back', actionType: 'navigate' as const, options: { target: NAVIGATION_BACK } },
              ],
            },
          },
        }
      : child,
  ) as readonly LayoutObject[],
}) as LayoutObjectOf<'wrapper'>;

export const listBodyScreen = (id: string): ScreenComponent => ({
  id,
  name: id,
  type: 'component',
  layoutVersion: '0.2',
  width: 390,
  height: 844,
  layout: { body: [body], fixed: [] },
  objects: [{ id: LIST, type: 'list' }],
  dataBindings: { [LIST]: trips },
  actions: {},
  statusBarStyle: 'dark',
  keyboardBehavior: 'default',
});
