import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { getScreenDesign } from './screenDesign';
import { solveLayout, type Reports } from './solveLayout';

interface Sketch {
  readonly type?: LayoutObject['type'];
  readonly attributes?: object;
  readonly children?: readonly LayoutObject[];
  readonly responsivity?: object;
  readonly [more: string]: unknown;
}

const object = (id: string, top: number, height: number, sketch: Sketch = {}) =>
  ({
    id,
    type: 'label',
    actions: {},
    layout: { top, height: 'auto' },
    ...sketch,
    attributes: { width: 390, height, ...sketch.attributes },
    responsivity: { verticalScaling: 'VARIABLE_HEIGHT', verticalPositioning: 'TOP', ...sketch.responsivity },
    pushGraph: graphOf(sketch.children ?? []),
  }) as unknown as LayoutObject;

const bottom = ({ layout, attributes }: LayoutObject) => (layout.top ?? 0) + attributes.height;

/** Each child hangs from the one before it, as far below as in the design. */
const graphOf = (children: readonly LayoutObject[]) => ({
  nodeIds: children.map(({ id }) => id),
  edges: children.slice(1).map((child, index) => ({
    startNodeId: children[index]!.id,
    endNodeId: child.id,
    distance: (child.layout.top ?? 0) - bottom(children[index]!),
  })),
});

const screenOf = (body: readonly LayoutObject[], fixed: readonly LayoutObject[] = []) =>
  ({
    id: 'screen',
    height: 844,
    layout: {
      body: [object('body', 0, 844, { type: 'wrapper', children: body })],
      fixed: [object('fixed', 0, 844, { type: 'wrapper', children: fixed })],
    },
  }) as unknown as ScreenComponent;

function solve(screen: ScreenComponent, reports: Reports = {}) {
  const places = solveLayout(getScreenDesign(screen, 'mobile', {}), reports);
  return (...pushIds: string[]) => pushIds.map(id => places[id]?.y ?? null);
}

const hidden = { visible: false };

describe('labels that hang from one another', () => {
  const labels = screenOf([object('a', 100, 20), object('b', 136, 20), object('c', 172, 20)]);

  test.each([
    ['stand as designed', {}, [100, 136, 172]],
    ['are pushed by one that grows', { a: { height: 60 } }, [100, 176, 212]],
    ['follow one that shrinks', { a: { height: 10 } }, [100, 126, 162]],
    ['close one gap around a hidden one', { b: hidden }, [100, null, 136]],
    ['move up to where a hidden first one stood', { a: hidden }, [null, 100, 136]],
    ['close two gaps for two hidden ones', { a: hidden, b: hidden }, [null, null, 100]],
  ])('%s', (_, reports, expected) => {
    expect(solve(labels, reports)('a', 'b', 'c')).toEqual(expected);
  });
});

test('an object hangs from the lower of two neighbours, also through a hidden one', () => {
  const [low, high] = [object('low', 0, 50), object('high', 0, 100)];
  const screen = screenOf([low, high, object('middle', 116, 20), object('end', 166, 20)]);
  const edges = [
    { startNodeId: 'low', endNodeId: 'middle', distance: 66 },
    { startNodeId: 'high', endNodeId: 'middle', distance: 16 },
    { startNodeId: 'middle', endNodeId: 'end', distance: 30 },
  ];
  Object.assign(screen.layout.body[0]!.pushGraph!, { edges });
  expect(solve(screen)('middle', 'end')).toEqual([116, 166]);
  expect(solve(screen, { low: { height: 90 } })('middle', 'end')).toEqual([156, 206]);
  expect(solve(screen, { middle: hidden })('end')).toEqual([130]);
});

describe('a list', () => {
  const row = object('card', 0, 80, { type: 'section', layout: { top: 0, height: 80 } });
  const list = (attributes: object) => object('list', 132, 80, { type: 'list', attributes, children: [row] });
  const screen = (attributes: object) =>
    screenOf([object('header', 96, 20), list({ rowMargin: 8, ...attributes }), object('footer', 228, 20)]);
  const three = { listItems: [1, 2, 3] };

  test.each([
    ['as many rows as records', {}, { list: three }, 404],
    ['a hidden row without its margin', {}, { list: three, 'list - 2.card': hidden }, 316],
    ['no room when it is empty', {}, { list: { listItems: [] } }, 132],
    ['room for the spinner until its records are there', {}, {}, 188],
    ['room for its page buttons', {}, { list: { ...three, height: 44 } }, 448],
    ['two rows to a line in a grid', { listType: 'grid', columnCount: 2 }, { list: three }, 316],
  ])('takes %s', (_, attributes, reports, footer) => {
    expect(solve(screen(attributes), reports)('footer')).toEqual([footer]);
  });

  test('grows with one of its rows', () => {
    const labels = object('list', 132, 80, {
      type: 'list',
      attributes: { rowMargin: 8 },
      children: [object('text', 0, 80)],
    });
    const places = solve(screenOf([object('header', 96, 20), labels, object('footer', 228, 20)]), {
      list: three,
      'list - 2.text': { height: 120 },
    });
    expect(places('list - 1', 'list - 2', 'list - 3', 'footer')).toEqual([0, 88, 216, 444]);
  });
});

describe('a container', () => {
  const card = (sketch: Sketch) =>
    screenOf([
      object('card', 0, 72, {
        type: 'section',
        children: [object('a', 16, 20), object('b', 36, 20)],
        ...sketch,
      }),
      object('after', 82, 20),
    ]);
  const fixed = { responsivity: { verticalScaling: 'FIXED' } };

  test.each([
    ['keeps its inner margin around a grown child', {}, { a: { height: 50 } }, 112],
    ['shrinks with its children', {}, { b: hidden }, 62],
    ['grows although its height is fixed', fixed, { a: { height: 50 } }, 112],
    ['never shrinks when its height is fixed', fixed, { b: hidden }, 82],
    ['is gone with its children when it is a group', { type: 'group' }, { a: hidden, b: hidden }, 10],
  ] as const)('%s', (_, sketch, reports, after) => {
    expect(solve(card(sketch), reports)('after')).toEqual([after]);
  });
});

test('bars neither push nor are pushed', () => {
  const bar = (id: string, top: number) =>
    object(id, top, 56, { responsivity: { verticalPositioning: 'FIXED_ON_SCROLL' } });
  const screen = screenOf([object('text', 100, 20)], [bar('top', 20), bar('tabs', 788)]);
  expect(solve(screen, { top: { height: 90 }, text: { height: 900 } })('top', 'tabs', 'text')).toEqual([
    20, 788, 100,
  ]);
});

test('places that stay the same are the same objects', () => {
  const design = getScreenDesign(
    screenOf([object('a', 0, 20), object('b', 36, 20), object('c', 72, 20)]),
    'mobile',
    {},
  );
  const before = solveLayout(design, {});
  const after = solveLayout(design, { b: { height: 30 } }, before);
  expect(after.a).toBe(before.a);
  expect(after.c).toEqual({ y: 82, height: 20 });
});
