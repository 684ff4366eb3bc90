import { initializeStore } from '../data/appStore';
import { decodeColumnFilter } from '../data/bindings/columnFilter';
import { getObjectBinding } from '../data/bindings/evaluate';
import { setAuthToken } from '../data/store/auth';
import { changeValue } from '../data/store/formInputs';
import { testDevice } from '../data/testing/device';
import { binding, contextWith, data, me, related, screenWith } from '../data/testing/salon';
import { sessionTokenOf } from '../data/testing/sessionTokenOf';
import { startService, type Answer } from '../data/testing/startService';
import { aMoment, until } from '../data/testing/until';
import type { Binding, ListFilter } from '../definition/binding';
import type { StoredRecord } from '../definition/record';
import { openScreen } from './openScreen';

const coupons = [1, 2, 2, 3].map((shop, index) => ({ id: index + 1, shop, lastDay: null }));

let service: Awaited<ReturnType<typeof startService>>;
/** How the service answers for a shop's coupons, where it doesn't bring them at once. */
let answers: Map<unknown, Answer | Promise<Answer>>;
let close = () => {};

beforeEach(async () => {
  answers = new Map();
  service = await startService(({ url }) => {
    if (url.includes('/users')) return { body: { id: 7, shop: null, _meta: { tableId: 'users', id: 7 } } };
    const shop = shopIn(url);
    const answer = answers.get(shop);
    return answer === undefined ? { body: coupons.filter(each => !shop || each.shop === shop) } : answer;
  });
});

/** The shop whose coupons are asked for. */
function shopIn(url: string) {
  const { searchParams } = new URL(url, 'http://service');
  const [group] = decodeColumnFilter(searchParams.get('column_filter') ?? '') ?? [];
  return group?.find(({ field }) => field === 'shop')?.value;
}

afterEach(() => {
  close();
  service.stop();
});

const now = { type: 'dateTime', dataType: 'date' } as const;
const listOf = (id: string, filter?: ListFilter) =>
  binding(id, data('coupons', filter && { options: { filter } }));

/** Opens a screen with lists of coupons for member 7, who has no shop. */
function open(...lists: readonly Binding[]) {
  const store = initializeStore(testDevice());
  store.dispatch(setAuthToken('d', sessionTokenOf(7)));
  const context = { ...contextWith(), getStore: () => store, getBaseURL: () => service.baseURL };
  const component = screenWith(Object.fromEntries(lists.map(list => [list.id, list])));
  const { loader } = openScreen(component, context as never, { onLoaded() {}, isNearEnd: () => false });
  close = () => loader.close();
  loader.show(true);
  return {
    /** The ids on show; undefined while the list waits. */
    shown: () =>
      lists.map(dataBinding => {
        const records = getObjectBinding(store.getState(), { id: dataBinding.id, dataBinding }, context);
        return (records as readonly StoredRecord[] | undefined)?.map(({ id }) => id);
      }),
    async choose(shop: number) {
      const asked = service.asked.length;
      store.dispatch(changeValue('choice', shop));
      loader.reloadFromStart();
      await until(() => service.asked.slice(asked).some(({ url }) => shopIn(url) === shop));
      await aMoment();
    },
  };
}

test('a list shows what was chosen last, and waits for it while nothing has come', async () => {
  const choice = { type: 'input', dataType: 'number', objectId: 'choice' } as const;
  const { shown, choose } = open(
    listOf('list', [
      { fieldId: 'shop', comparator: '==', comparison: choice },
      { fieldId: 'lastDay', comparator: '>', comparison: now },
    ]),
  );
  await choose(1);
  expect(shown()).toEqual([[1]]);

  let answerLate = () => {};
  answers.set(2, new Promise(resolve => (answerLate = () => resolve({ body: coupons.slice(1, 3) }))));
  await choose(2);
  expect(shown()).toEqual([undefined]);
  await choose(3);
  expect(shown()).toEqual([[4]]);
  answerLate();
  await aMoment();
  expect(shown()).toEqual([[4]]);

  for (const [answer, expected] of [
    [null, undefined],
    [{ status: 503 }, undefined],
    [{ status: 403 }, []],
  ] as const) {
    answers.set(2, answer);
    await choose(2);
    expect(shown()).toEqual([expected]);
    await choose(3);
  }
});

test('two lists get their records, also when only the first answers show that they ask for the same', async () => {
  const myShop = related(me, 'shop', 'shops');
  const { shown } = open(
    listOf('all'),
    listOf('mine', [{ fieldId: 'shop', comparator: '==', comparison: myShop }]),
  );
  await until(() => !shown().includes(undefined));
  expect(shown()).toEqual([
    [1, 2, 3, 4],
    [1, 2, 3, 4],
  ]);
});
