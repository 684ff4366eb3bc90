/*
 * Checks which record a row's scope answers with, by building a scope over an outer one and asking
 * it by binding name. Nested scopes answer for their own names and pass other names outward,
 * ending in null. The tests also cover a record that changes in the store and ids kept as text.
 */
import { contextWith, data, stateWith } from '../../../data/testing/salon';
import { rowScope } from './rowScope';

const row = (id: number | string, table: string, listIds: readonly string[]) => ({
  record: { id, name: 'as drawn' },
  listIds,
  source: data(table),
});

test('a row in a row answers for both records', () => {
  const outer = rowScope(contextWith(), row(3, 'shops', ['shops list', 'its binding']));
  const inner = rowScope(outer, row(8, 'coupons', ['coupons list']));
  expect(inner.getBinding('its binding')?.id).toBe(3);
  expect(inner.getBinding('coupons list')?.id).toBe(8);
  expect(inner.getBinding('elsewhere')).toBeNull();
  expect(inner.getBindings()).toEqual({ 'd.shops': 3, 'd.coupons': 8 });
  expect(inner.getBindingsList()).toEqual([3, 8]);
});

test('an action sees the record as it is by now, even after it was deleted', () => {
  let state = stateWith({ tables: { shops: [{ id: 3, name: 'renamed' }] } });
  const scope = rowScope(contextWith(), { ...row(3, 'shops', ['list']), store: { getState: () => state } });
  expect(scope.getBinding('list')?.name).toBe('renamed');
  // With no such record left in the state, the scope falls back on the one the row was drawn with.
  state = stateWith({});
  expect(scope.getBinding('list')?.name).toBe('as drawn');
});

test.each([
  ['42', 42],
  ['042', '042'],
  ['1e3', '1e3'],
  ['rec7', 'rec7'],
  ['', ''],
])('the id "%s" is %p inside the row', (id, expected) => {
  expect(rowScope(contextWith(), row(id, 'shops', ['list'])).getBinding('list')?.id).toBe(expected);
});
