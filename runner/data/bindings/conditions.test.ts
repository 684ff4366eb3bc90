import type { Comparator } from '../../definition/binding';
import { toStoredDateText, toStoredDayText, DAY } from '../pure/dates';
import { decodeColumnFilter, encodeColumnFilter, getEntryTest, type ColumnFilter } from './columnFilter';
import { evaluateCondition, type ComparedType, type ConditionOptions } from './conditions';

type Case = [
  value: unknown,
  comparator: Comparator,
  type: ComparedType,
  comparison: unknown,
  expected: boolean,
  options?: ConditionOptions,
];

const failing = (cases: readonly Case[]) =>
  cases.filter(
    ([value, comparator, type, comparison, expected, options]) =>
      evaluateCondition(value, comparator, type, comparison, options) !== expected,
  );

const belongsTo = { type: 'belongsTo', tableId: 't', datasourceId: 'd' } as const;

test('values are compared by the type of their field', () => {
  const cases: readonly Case[] = [
    [4649, '==', 'number', '4649', true],
    [4649, '==', 'number', '４６４９', true],
    [4649, '!=', 'number', '4648', true],
    [0, '==', 'number', '', false],
    [9, '<', 'number', '10', true],
    [null, '<', 'number', 10, false],
    ['b', '>', 'text', 'A', true],
    [true, '==', 'boolean', 'true', true],
    [null, '==', 'boolean', false, true],
    [undefined, 'false', 'boolean', undefined, true],
    [false, 'true', 'boolean', undefined, false],
    [{ id: 3 }, '==', belongsTo, 3, true],
    [3, '==', belongsTo, { id: '3', name: 'x' }, true],
    [[{ id: 1 }, { id: 2 }], 'listNotContains', 'list', { id: 2 }, false],
    [[1, 2], 'listNotContains', 'list', { id: 3 }, true],
    [undefined, 'listNotContains', 'list', { id: 3 }, true],
    ['Ostrel 青山', 'contains', 'text', 'ostrel', true],
    // Characters are compared as a whole.
    ['𠮷野家', 'contains', 'text', '𠮷'[0], false],
    ['𠮷野家', '>', 'text', 'ｶｯﾄ', true],
    [[{ id: 1 }], '<', belongsTo, 'x', false],
  ];
  expect(failing(cases)).toEqual([]);
});

test('without a comparison a condition asks for an empty value; two empty values are not equal', () => {
  const cases: readonly Case[] = [
    [null, '==', 'text', undefined, true],
    [[], '==', 'list', undefined, true],
    [{ id: 1 }, '!=', 'object', undefined, true],
    [0, '==', 'number', undefined, false],
    [null, '==', 'number', '', false],
    [null, '!=', 'number', '', true],
    ['', '==', 'text', null, false],
  ];
  expect(failing(cases)).toEqual([]);
});

test('a calendar day counts to its end when it meets a moment', () => {
  const noon = new Date(2027, 0, 5, 12).getTime();
  const [now, today, yesterday] = [
    toStoredDateText(noon),
    toStoredDayText(noon),
    toStoredDayText(noon - DAY),
  ];
  const midnight = toStoredDateText(new Date(2027, 0, 5).getTime());
  const cases: readonly Case[] = [
    [today, '>', 'dateOnly', now, true],
    [today, '<', 'dateOnly', now, false],
    [yesterday, '>', 'dateOnly', now, false],
    [yesterday, '<=', 'dateOnly', now, true],
    [today, '==', 'dateOnly', now, true],
    [now, '<', 'date', today, true],
    [midnight, '>=', 'date', yesterday, true],
    [today, '>', 'dateOnly', today, false],
    [now, '==', 'date', noon, true],
    [now, '>', 'date', midnight, true],
  ];
  expect(failing(cases)).toEqual([]);
});

test('a missing date has no end in a list filter, and is no date elsewhere', () => {
  const cases: readonly Case[] = [
    [null, '>', 'dateOnly', '2027-01-05', true, { missingDatePasses: true }],
    [null, '<', 'date', toStoredDateText(0), false, { missingDatePasses: true }],
    [null, '>', 'date', toStoredDateText(0), false],
    ['soon', '>', 'date', toStoredDateText(0), false, { missingDatePasses: true }],
  ];
  expect(failing(cases)).toEqual([]);
});

test('distances are measured from place to place', () => {
  const aoyama = { coordinates: { latitude: 35.6652, longitude: 139.7123 } };
  const nagoya = { coordinates: { latitude: 35.1709, longitude: 136.8815 } };
  const cases: readonly Case[] = [
    [nagoya, 'distanceLessThan', 'location', aoyama, true, { radius: '165', unit: 'miles' }],
    [nagoya, 'distanceLessThan', 'location', aoyama, false, { radiusKms: 165 }],
    [nagoya, 'distanceGreaterThan', 'location', aoyama, true, { radiusKms: 165 }],
    [null, 'distanceGreaterThan', 'location', aoyama, false, { radiusKms: 1 }],
  ];
  expect(failing(cases)).toEqual([]);
});

test('a column filter travels as text and is tested with the same comparison', () => {
  const shop = { targetTable: 't_s', mainFieldId: 'c_s', id: 'c_n', dataType: 'text' } as const;
  const filter: ColumnFilter = [
    [
      { value: 'true', type: 'true', field: 'c_flag' },
      { field: shop, value: 'Ostrel 青山+', type: '==' },
    ],
  ];
  const text = encodeColumnFilter([...filter, ...filter]);
  expect(decodeColumnFilter(text)).toEqual(filter);
  expect([encodeColumnFilter([]), encodeColumnFilter([...filter, []])]).toEqual(['', '']);

  const emptyText = getEntryTest({ field: 'c_t', value: '', type: '==' }, 'text');
  expect([emptyText(null), emptyText('x')]).toEqual([true, false]);
  expect(getEntryTest({ field: 'c_d', value: toStoredDateText(0), type: '>' }, 'date')(null)).toBe(true);

  const bad = [
    '',
    '%',
    '{}',
    '[{}]',
    '[[{"type":"constructor","field":"c"}]]',
    '[[{"type":"==","field":{}}]]',
  ];
  for (const json of bad) expect(decodeColumnFilter(btoa(json))).toBeNull();
});
