import { getScreenDesign } from '../../runner/layout/screenDesign';
import { solveLayout } from '../../runner/layout/solveLayout';
import type { LayoutObject } from '../../runner/definition/object';
import {
  all,
  appBar,
  back,
  button,
  type Content,
  label,
  list,
  navigate,
  numberInput,
  row,
  screen,
  select,
  tabNavigator,
  update,
  webView,
  when,
  withButtonLooks,
} from '..';
import { belongsTo, boolean, number, table, text } from '../schema/fields';
import { currentUser, tableReferences } from '../values/tables';
import { expand } from './expand';
import { expandLazily } from './expandLazily';

const { members, shops } = tableReferences('d', {
  members: table('t_members', {
    name: text('c_name'),
    points: number('c_points'),
    isAdmin: boolean('c_admin'),
    shop: belongsTo('shops', 'c_shop', 'members'),
  }),
  shops: table('t_shops', { name: text('c_name') }),
});
const me = currentUser(members);

const written = (content: () => Content) =>
  expand(screen('ホーム', content), { screens: { ホーム: 'home', クーポン: 'coupons' }, pictures: {} });

const objectsIn = (objects: readonly LayoutObject[]): LayoutObject[] =>
  objects.flatMap(object => [object, ...objectsIn(object.children ?? [])]);

test('objects stand below one another between the bars', () => {
  const home = written(() => [
    appBar({ title: { text: 'ホーム' } }),
    label('A', { fontSize: 20 }),
    row([button('left', back), button('right', back)]),
    label('B', { above: 40 }),
    tabNavigator({ activeTab: 'tab0' }),
  ]);
  const places = solveLayout(getScreenDesign(home, 'mobile', {}), {});
  const [, a, buttons, left, right, b, , top, bottom] = objectsIn([
    ...home.layout.body,
    ...home.layout.fixed,
  ]);
  expect([a, buttons, b].map(object => places[object!.id])).toEqual([
    { y: 92, height: 28 },
    { y: 136, height: 44 },
    { y: 220, height: 20 },
  ]);
  expect([left, right].map(object => object!.attributes.width)).toEqual([175, 175]);
  expect([top, bottom].map(object => object!.layout)).toEqual([
    { left: 0, right: 0, top: 20, zIndex: 1, height: 56 },
    { left: 0, right: 0, bottom: 0, height: 56 },
  ]);
});

test('buttons look as it suits their place, unless they say it themselves', () => {
  const buttons = written(() =>
    withButtonLooks(
      [
        button('stacked', back),
        row([
          button('left', back),
          when(
            me.isAdmin,
            list(all(shops), () => button('right', back)),
          ),
        ]),
        button('own', back, { borderRadius: 4 }),
      ],
      { stacked: { borderRadius: 0 }, inRow: { borderRadius: 18 } },
    ),
  );
  const drawn = objectsIn(buttons.layout.body).filter(({ type }) => type === 'libraryComponent');
  expect(drawn.map(({ attributes }) => attributes)).toMatchObject([
    { text: 'stacked', borderRadius: 0 },
    { text: 'left', borderRadius: 18 },
    { text: 'right', borderRadius: 18 },
    { text: 'own', borderRadius: 4 },
  ]);
});

test('a page fills what the bars leave', () => {
  const [page] = objectsIn(written(() => [appBar({}), webView('https://example.com')]).layout.fixed).filter(
    ({ type }) => type === 'web-view',
  );
  expect(page!.layout).toEqual({ left: 0, right: 0, top: 76, bottom: 0 });
});

test('a tap tries its steps one after the other', () => {
  const home = written(() =>
    button('Go', [
      when(me.isAdmin, navigate('クーポン')),
      update(me, { points: me.points.minus(10), shop: me.shop }),
      back,
    ]),
  );
  const [button_] = objectsIn(home.layout.body).slice(1);
  const [group] = Object.values(button_!.actions);
  const myself = { type: 'data', tableId: 't_members', selector: { type: 'CURRENT_USER_SELECTOR' } };
  expect(group!.actions).toMatchObject([
    {
      actionType: 'navigate',
      options: {
        target: 'coupons',
        transition: 'TRANSITION_NONE',
        conditional: { comparator: 'true', source: { fieldId: 'c_admin', source: myself } },
      },
    },
    {
      actionType: 'updateObject',
      options: {
        bindingId: myself,
        fields: [
          {
            fieldId: 'c_points',
            source: {
              type: 'formula',
              parsedFormula: ['subtraction', { source: { fieldId: 'c_points' } }, '10'],
            },
          },
          { fieldId: 'c_shop', source: { type: 'belongsToRelation', tableId: 't_shops', source: myself } },
        ],
      },
    },
    { actionType: 'navigate', options: { target: 'navigation.back' } },
  ]);
  // Only the screen's copy of the actions says what they read.
  expect(home.dataBindings).toEqual({});
  expect(home.actions[button_!.id]).toBe(button_!.actions);
});

test('an object that depends on two tests shows only while both hold', () => {
  const home = written(() => when(me.isAdmin, when(me.name.isFilled, label('Hello'))));
  const [, outer, inner] = objectsIn(home.layout.body);
  expect([outer, inner].map(object => object!.attributes.visibility)).toMatchObject([
    { comparator: '!=', source: { fieldId: 'c_name' }, options: { affectLayout: true } },
    { comparator: 'true', source: { fieldId: 'c_admin' } },
  ]);
});

test('what stands in a row speaks of its record and its own inputs', () => {
  const home = written(() =>
    list(all(shops), shop => {
      const amount = numberInput({ accessibleName: 'Amount' });
      const choice = select(all(shops), { shows: 'name', accessibleName: 'Other shop' });
      return [
        label(shop.name),
        amount,
        choice,
        button('Add', update(me, { points: me.points.plus(1) })),
        label(amount.typed),
        label(choice.chosen.name),
      ];
    }),
  );
  const [, rows, name, amount, choice, , typed, chosen] = objectsIn(home.layout.body);
  expect(rows!.dataBinding).toBe(home.dataBindings[rows!.id]);
  expect(name!.attributes).toMatchObject({
    text: [{ source: { fieldId: 'c_name', source: { selector: { listObjectId: rows!.id } } } }],
  });
  expect(typed!.attributes).toMatchObject({ text: [{ source: { objectId: [rows!.id, amount!.id] } }] });
  expect(chosen!.attributes).toMatchObject({
    text: [{ source: { source: { selector: { selectObjectId: [rows!.id, choice!.id] } } } }],
  });
});

test('each further filter narrows what the ones before it left', () => {
  const chosen = all(members)
    .where(member => member.isAdmin)
    .or(member => member.points.isAtLeast(50))
    .where(member => member.name.isNot('Aoi'));
  const [, rows] = objectsIn(written(() => list(chosen, member => label(member.name))).layout.body);
  const notAoi = { fieldId: 'c_name', comparator: '!=', comparison: 'Aoi' };
  expect(rows!.dataBinding).toMatchObject({
    source: {
      options: {
        filter: [
          [{ fieldId: 'c_admin', comparator: 'true' }, notAoi],
          [{ fieldId: 'c_points', comparator: '>=', comparison: '50' }, notAoi],
        ],
      },
    },
  });
});

test('a filter can ask whether a field is empty', () => {
  const home = written(() =>
    list(
      all(shops).where(shop => shop.name.isFilled),
      shop => label(shop.name),
    ),
  );
  const [, rows] = objectsIn(home.layout.body);
  // With nothing at all to compare with, the runner would leave the condition out.
  expect(rows!.dataBinding).toMatchObject({
    source: { options: { filter: [[{ fieldId: 'c_name', comparator: '!=', comparison: '' }]] } },
  });
});

test('a screen is written once, when it is first asked for, and never changes', () => {
  const content = jest.fn(() => label('Hello'));
  const names = { screens: { ホーム: 'home', クーポン: 'coupons' }, pictures: {} };
  const screens = [screen('ホーム', { access: me.isAdmin }, content), screen('クーポン', () => [])];
  const components = expandLazily([() => screens], names);

  expect(Object.keys(components)).toEqual(['home', 'coupons']);
  expect(content).not.toHaveBeenCalled();
  expect(components['home']).toBe(components['home']);
  expect(content).toHaveBeenCalledTimes(1);
  expect(components['home']!.access).toMatchObject({ comparator: 'true', source: { fieldId: 'c_admin' } });
  expect(Object.isFrozen(components['home']!.layout.body[0]!.children![0]!.attributes)).toBe(true);
});
