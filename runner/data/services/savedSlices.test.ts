import { initializeStore } from '../appStore';
import { changeValue, getFormInputs, markDraft, markSecret, setDefaultValue } from '../store/formInputs';
import { storageHolding, testDevice } from '../testing/device';
import { aMoment } from '../testing/until';
import { restoreSlices } from './savedSlices';

/** What the inputs hold after a start of the app with this on the device. */
async function start(texts: Record<string, string>) {
  const store = initializeStore(testDevice({ storage: storageHolding(texts) }));
  await store.dispatch(restoreSlices());
  return { store, inputs: () => getFormInputs(store.getState()) };
}

test('drafts outlive the app, except for their passwords; all else that was typed or chosen begins afresh', async () => {
  const texts: Record<string, string> = {};
  const { dispatch } = (await start(texts)).store;
  dispatch(markSecret('new-password'));
  for (const key of ['new-title', 'new-password']) dispatch(markDraft(key, 'screen'));
  for (const key of ['new-title', 'new-password', 'push']) dispatch(changeValue(key, `typed ${key}`));
  dispatch(setDefaultValue('shop', 3));
  await aMoment();
  expect(texts.root).not.toContain('typed new-password');
  expect((await start(texts)).inputs()).toEqual({ 'new-title': 'typed new-title' });
});

const typed = { values: { 'new-title': '夏', push: '昨日' }, secrets: {}, drafts: { 'new-title': 'screen' } };

test.each([
  ['an older version kept', { ...typed, defaults: { shop: 3 } }, { 'new-title': '夏' }],
  ['is damaged', { ...typed, values: null }, {}],
  ['is no record', 'broken', {}],
])('what %s does no harm', async (_, formInputs, expected) => {
  const { store, inputs } = await start({ root: JSON.stringify({ formInputs }) });
  expect(inputs()).toEqual(expected);
  store.dispatch(changeValue('name', '花子'));
  expect(inputs()).toEqual({ ...expected, name: '花子' });
});
