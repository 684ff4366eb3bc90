/*
 * Tests the select against a store filled by a real request to a small test service. `openSelect`
 * draws the field, loads two shops and returns helpers that read the shown label and the stored
 * value, choose a position or reset the input. The tests then check that what is shown and what is
 * stored change together.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fetch } from '../../../data/services/records';
import { getValue, resetValue } from '../../../data/store/formInputs';
import { fetchRequest } from '../../../data/testing/fetchRequest';
import { app, binding, data, fromRoute } from '../../../data/testing/salon';
import { startService } from '../../../data/testing/startService';
import type { BindingOptions } from '../../../definition/binding';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { Select } from './Select';

async function openSelect(options: BindingOptions = {}) {
  const shops = [
    { id: 1, name: '青山' },
    { id: 2, name: '名古屋' },
  ];
  const service = await startService(() => ({ body: shops }));
  const select = objectOf('select', 0, 48, {
    type: 'select',
    attributes: {
      accessibleName: 'Shop',
      placeholder: 'Select...',
      select: binding('list', data('shops'), {
        bindingType: 'list',
        options: { labelField: 'name', ...options },
      }),
      defaultValue: binding('preset', fromRoute('shops')),
    },
  });
  // The preset is bound to this route parameter, so the field starts with shop 2.
  const params = { 'd.shops': 2 };
  const { store, settle } = await drawScreen(screenOf([select]), {
    classes: { select: Select },
    context: { getApp: () => app, getParams: () => params },
  });
  const request = fetchRequest({ tableId: 'shops', routeParams: params });
  // The screen is drawn before the records are there, so the field also goes through its time
  // without a list. The service can stop afterwards, since the tests only use the store.
  await settle(() => store.dispatch(fetch(service.baseURL, request)));
  service.stop();

  const picker = () => screen.getByLabelText('Shop');
  const shown = () => {
    // These are the props of the native picker, so `shown` reads what it was really given.
    const { items, selected } = picker().props as { items: { label: string }[]; selected: number };
    return items[selected]?.label;
  };
  const stored = () => getValue(store.getState(), 'select');
  // Positions count the placeholder: 0 is "Select...", 1 is 青山 and 2 is 名古屋.
  const choose = (position: number) =>
    settle(() => fireEvent(picker(), 'select', { nativeEvent: { position } }));
  return { shown, stored, choose, reset: () => settle(() => store.dispatch(resetValue('select'))) };
}

test('a choice keeps the type of its id; the placeholder is a choice too, after which the preset stays away', async () => {
  const { shown, stored, choose, reset } = await openSelect();
  expect([shown(), stored()]).toEqual(['名古屋', 2]);
  await choose(1);
  expect([shown(), stored()]).toEqual(['青山', 1]);
  await choose(0);
  // The stored null means that a person chose nothing, which differs from an input that hasn't
  // been touched and still shows its preset.
  expect([shown(), stored()]).toEqual(['Select...', null]);
  await reset();
  expect([shown(), stored()]).toEqual(['名古屋', 2]);
});

test('a choice can be known by another field than its id', async () => {
  const { shown, stored, choose } = await openSelect({ valueField: 'name' });
  // Position 1 is the first record, and its name is stored in place of its id 1.
  await choose(1);
  expect([shown(), stored()]).toEqual(['青山', '青山']);
});
