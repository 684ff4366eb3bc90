/*
 * Measures how much slower a list of 10,000 coupons is through bindings than through plain code
 * doing the same work. Both sides filter, sort by cost and build one text per record, starting
 * from a collection entry copied anew for each run. Their texts must agree before anything is
 * timed, so a change to the filter, sort or label has to be made on both sides.
 */
import { budget, time } from '../../../tools/bench/budget';
import type { StoredRecord } from '../../definition/record';
import { DAY, toStoredDateText } from '../pure/dates';
import { evaluateBinding, getObjectBinding } from './evaluate';
import { binding, contextWith, data, field, myShopName, related, rowOf, stateWith } from '../testing/salon';

const now = Date.now();
const shops = [1, 2, 3].map(id => ({ id, name: `Shop ${id}` }));
/**
 * 10,007 is prime, so all costs differ and no tie can make the two sorts disagree. An index
 * divisible by 90 is divisible by 5 as well, so no coupon ends at this very moment; the earliest
 * end is a day ahead. The filter keeps 2,500 coupons.
 */
const coupons = Array.from({ length: 10_000 }, (_, index) => ({
  id: index + 1,
  title: `Coupon ${index}`,
  cost: (index * 7919) % 10_007,
  isNormal: index % 4 > 0,
  until: index % 5 ? toStoredDateText(now + (index % 90) * DAY) : null,
  shop: (index % 3) + 1,
}));
const tables = { coupons, shops, users: [{ id: 7, shop: 1 }] };
const state = stateWith({ userId: 7, tables, lists: { 'coupons list': coupons.map(({ id }) => id) } });

type Coupon = (typeof coupons)[number];

const screen = contextWith();

/** As after a poll that brought something new: nothing remembered fits. */
function withNewList() {
  const entry = { ...state.data.collections['coupons list']!['{}']! };
  return { ...state, data: { ...state.data, collections: { 'coupons list': { '{}': entry } } } };
}

function listThroughBindings(): readonly unknown[] {
  const fresh = withNewList();
  const records = getObjectBinding(fresh, list, screen) as readonly StoredRecord[];
  // Each record takes its turn as the row that the label reads from.
  return records.map(record => evaluateBinding(fresh, label, { ...screen, getBinding: () => record }));
}

const row = rowOf('coupons', 'coupons list');
const shopName = binding('shop name', field(related(row, 'shop', 'shops'), 'name'));
const list = {
  id: 'coupons list',
  dataBinding: binding(
    'list binding',
    data('coupons', {
      options: {
        filter: [
          { fieldId: 'isNormal', comparator: 'true' },
          { fieldId: 'until', comparator: '>', comparison: { type: 'dateTime', dataType: 'date' } },
          { fieldId: shopName, comparator: '==', comparison: myShopName },
        ],
      },
      sort: { type: 'number', fieldId: 'cost', direction: 'desc' },
    }),
  ),
};
const cost = binding('cost', field(row, 'cost', 'number'), { format: { type: 'commas' } });
const label = [binding('title', field(row, 'title')), ': ', cost, ' pt'];

/**
 * Made once, outside the timed code, since building a formatter is slow.
 */
const thousands = new Intl.NumberFormat('en-US');

function listByHand(): readonly string[] {
  const { tables, collections } = withNewList().data;
  const mine = tables.shops?.[1]?.name;
  return collections['coupons list']!['{}']!.ids.map(id => tables.coupons![id] as Coupon)
    .filter(
      coupon =>
        coupon.isNormal &&
        (!coupon.until || Date.parse(coupon.until) > Date.now()) &&
        tables.shops?.[coupon.shop]?.name === mine,
    )
    .sort((a, b) => b.cost - a.cost)
    .map(coupon => `${coupon.title}: ${thousands.format(coupon.cost)} pt`);
}

budget('filter, sort and format 10,000 records through bindings, against plain code', 3, '×', async () => {
  if (listThroughBindings().join('\n') !== listByHand().join('\n')) throw new Error('The two lists differ');
  // A ratio is measured rather than a duration, so the speed of the machine largely cancels out.
  return (await time(listThroughBindings)) / (await time(listByHand));
});
