import { app, binding, contextWith, data, field, me, rowOf, stateWith } from '../../../data/testing/salon';
import type { Condition } from '../../../definition/binding';
import type { LibraryComponentManifest, ManifestProp } from '../../../definition/kit';
import type { KitObject } from './getDeclaredProps';
import { resolveProps } from './resolveProps';

const state = stateWith({
  userId: 7,
  tables: {
    users: [
      {
        id: 7,
        points: 0,
        name: '',
        photo: { url: 'hana.jpg' },
        icon: null,
        link: 'http://example.com/a.png',
      },
    ],
    coupons: [
      { id: 1, title: 'カット', picture: { url: 'cut.png' } },
      { id: 2, title: 'カラー', picture: null },
    ],
  },
  lists: { 'coupons list': [1, 2] },
  inputs: { 'kit.note': 'typed', 'kit.box.note': 'typed too' },
});

const context = contextWith({
  getApp: () => ({
    ...app,
    libraryGlobals: { lib: { Kit: { shared: 'from the app', box: { shared: 'in a group' } } } },
  }),
  getAssetURL: asset => (asset === 'built-in.png' ? 5 : `https://assets/${asset}`),
});

const resolve = (props: LibraryComponentManifest['props'], attributes: object, more: object = {}) => {
  const object = {
    id: 'kit',
    attributes: { libraryName: 'lib', componentName: 'Kit', ...attributes },
    libraryComponentManifest: { displayName: 'Kit', props, ...more },
  };
  return resolveProps(state, object as unknown as KitObject, context);
};

const mine = (fieldId: string) => binding(fieldId, field(me, fieldId));
const picture = (source: object) => ({ type: 'imageBinding', ...source });
const standIn = { options: { placeholderImageEnabled: true, placeholderImage: 'built-in.png' } };
const hasPoints: Condition = {
  ...binding('c', field(me, 'points', 'number')),
  comparator: '>',
  comparison: '0',
};

test.each<[string, Partial<ManifestProp>, unknown, unknown]>([
  ['a literal', { type: 'text' }, 'Hello', 'Hello'],
  ['a literal false', { type: 'boolean' }, false, false],
  ['a field that holds 0', { type: 'number' }, mine('points'), 0],
  ['0 in a text', { type: 'text' }, mine('points'), '0'],
  ['an empty text', { type: 'text' }, mine('name'), ''],
  ['an empty field', { type: 'text' }, mine('icon'), undefined],
  [
    'a field of a record that is missing',
    { type: 'text' },
    binding('x', field(rowOf('users', 'x'), 'name')),
    undefined,
  ],
  ['a template', { type: 'text' }, ['Points: ', mine('points')], 'Points: 0'],
  ['a number written as text', { type: 'number' }, '12', 12],
  ['a switch written as text', { type: 'boolean' }, 'true', true],
  ['a switch written as text, off', { type: 'boolean' }, 'false', false],
  ['a condition', { type: 'condition' }, hasPoints, false],
  ['a record of settings', { type: 'object' }, { a: 1 }, { a: 1 }],
  ['a setting of the app', { type: 'text', global: true }, 'own', undefined],
  [
    'a picture built into the app',
    { type: 'image' },
    picture({ imageType: 'uploaded', filename1x: { url: 'built-in.png' } }),
    5,
  ],
  [
    'an uploaded picture',
    { type: 'image' },
    picture({ imageType: 'dynamic', binding: mine('photo') }),
    { uri: 'images/hana.jpg?orient' },
  ],
  [
    'a picture elsewhere',
    { type: 'image' },
    picture({ imageType: 'dynamic', binding: mine('link') }),
    { uri: 'https://example.com/a.png' },
  ],
  ['no picture', { type: 'image' }, picture({ imageType: 'dynamic', binding: mine('icon') }), undefined],
  [
    'no picture, but one that stands in',
    { type: 'image' },
    picture({ imageType: 'dynamic', binding: mine('icon'), ...standIn }),
    5,
  ],
  ['what an action runs', { type: 'action' }, { type: 'actionRef', actionId: 'a' }, undefined],
])('%s', (_, prop, stored, expected) => {
  const resolved = resolve([{ name: 'prop', type: 'text', ...prop }], { prop: stored });
  expect(resolved).toEqual(expected === undefined ? {} : { prop: expected });
});

test('settings of the app and typed values reach the component and its groups', () => {
  const props: readonly ManifestProp[] = [
    { name: 'shared', type: 'text', global: true },
    { name: 'note', type: 'text', role: ['formValue'] },
  ];
  const note = { value: 'typed', initial: 'Hello' };
  expect(
    resolve(props, { shared: 'own', note: 'Hello', box: {} }, { childComponents: [{ name: 'box', props }] }),
  ).toEqual({
    shared: 'from the app',
    note,
    box: { shared: 'in a group', note: { value: 'typed too', initial: undefined } },
  });
});

test('each record of a list gives an item with props of its own', () => {
  const ofItem = { role: 'listItem', reference: 'items' } as const;
  const title = binding('title', field(rowOf('coupons', 'coupons list'), 'title'));
  const photo = binding('photo', field(rowOf('coupons', 'coupons list'), 'picture', 'image'));
  const resolved = resolve(
    [
      { name: 'items', type: 'list' },
      { name: 'title', type: 'text', ...ofItem },
      { name: 'image', type: 'image', ...ofItem },
    ],
    {
      items: binding('coupons list', data('coupons')),
      title,
      image: picture({ imageType: 'dynamic', binding: photo, ...standIn }),
      line: { text: ['→ ', title], styles: { text: { color: '#111' } } },
    },
    {
      childComponents: [
        { name: 'line', ...ofItem, props: [{ name: 'text', type: 'text', styles: { fontSize: 12 } }] },
      ],
    },
  );
  const styles = { text: { fontSize: 12, color: '#111' } };
  const _meta = { datasourceId: 'd', tableId: 'coupons' };
  expect(resolved).toEqual({
    items: [
      {
        id: 1,
        title: 'カット',
        image: { uri: 'images/cut.png?orient' },
        line: { text: '→ カット', styles },
        _meta: { ..._meta, id: 1, record: state.data.tables['coupons']![1] },
      },
      {
        id: 2,
        title: 'カラー',
        line: { text: '→ カラー', styles },
        _meta: { ..._meta, id: 2, record: state.data.tables['coupons']![2] },
      },
    ],
  });
});
