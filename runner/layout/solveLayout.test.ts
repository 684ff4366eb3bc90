import type { ScreenComponent } from '../definition/screen';
import { getScreenDesign } from './screenDesign';
import type { Reports } from '../definition/drawnBox';
import { solveLayout } from './solveLayout';
import { objectOf, screenOf, type Sketch } from './testing/screenOf';

function solve(screen: ScreenComponent, reports: Reports = {}) {
  const places = solveLayout(getScreenDesign(screen, 'mobile', {}), reports);
  return (...pushIds: string[]) => pushIds.map(id => places[id]?.y ?? null);
}

const hidden = { visible: false };

describe('labels that hang from one another', () => {
  const labels = screenOf([objectOf('a', 100, 20), objectOf('b', 136, 20), objectOf('c', 172, 20)]);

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
  const [low, high] = [objectOf('low', 0, 50), objectOf('high', 0, 100)];
  const screen = screenOf([low, high, objectOf('middle', 116, 20), objectOf('end', 166, 20)]);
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
  const row = objectOf('card', 0, 80, { type: 'section', layout: { top: 0, height: 80 } });
  const list = (attributes: object) =>
    objectOf('list', 132, 80, { type: 'list', attributes: { ...attributes }, children: [row] });
  const screen = (attributes: object) =>
    screenOf([
      objectOf('header', 96, 20),
      list({ rowMargin: 8, ...attributes }),
      objectOf('footer', 228, 20),
    ]);
  const three = { listItems: [1, 2, 3] };
  const drawn = { 'list - 1': {}, 'list - 2': {}, 'list - 3': {} };

  test.each([
    ['as many rows as records', {}, { list: three }, 404],
    ['a hidden row without its margin', {}, { list: three, ...drawn, 'list - 2.card': hidden }, 316],
    ['no room when it is empty', {}, { list: { listItems: [] } }, 132],
    ['room for the spinner until its records are there', {}, {}, 188],
    ['room for its page buttons', {}, { list: { ...three, height: 44 } }, 448],
    ['two rows to a line in a grid', { listType: 'grid', columnCount: 2 }, { list: three }, 316],
  ])('takes %s', (_, attributes, reports, footer) => {
    expect(solve(screen(attributes), reports)('footer')).toEqual([footer]);
  });

  test('keeps the height that it is given until its records are there', () => {
    const responsivity = { verticalScaling: 'FIXED' } as const;
    const tall = objectOf('list', 0, 300, { type: 'list', responsivity, children: [row] });
    const design = screenOf([tall, objectOf('footer', 316, 20)]);
    expect(solve(design, {})('footer')).toEqual([316]);
    expect(solve(design, { list: { listItems: [1] } })('footer')).toEqual([96]);
  });

  test('ends the rows of one grid line at the same bottom, where it is asked to', () => {
    const text = objectOf('text', 0, 20);
    const card = objectOf('card', 0, 80, { type: 'section', children: [text] });
    const attributes = { listType: 'grid', columnCount: 2, masonry: false };
    const grid = objectOf('list', 0, 80, { type: 'list', attributes, children: [card] });
    const reports = { list: three, ...drawn, 'list - 2.text': { height: 60 } };
    const places = solveLayout(getScreenDesign(screenOf([grid]), 'mobile', {}), reports);
    const heights = [1, 2, 3].map(id => places[`list - ${id}.card`]?.height);
    expect(heights).toEqual([120, 120, 80]);
  });

  test('grows with one of its rows', () => {
    const labels = objectOf('list', 132, 80, {
      type: 'list',
      attributes: { rowMargin: 8 },
      children: [objectOf('text', 0, 80)],
    });
    const places = solve(screenOf([objectOf('header', 96, 20), labels, objectOf('footer', 228, 20)]), {
      list: three,
      ...drawn,
      'list - 2.text': { height: 120 },
    });
    expect(places('list - 1', 'list - 2', 'list - 3', 'footer')).toEqual([0, 88, 216, 444]);
  });
});

describe('a container', () => {
  const card = (sketch: Sketch) =>
    screenOf([
      objectOf('card', 0, 72, {
        type: 'section',
        children: [objectOf('a', 16, 20), objectOf('b', 36, 20)],
        ...sketch,
      }),
      objectOf('after', 82, 20),
    ]);
  const fixed: Sketch = { responsivity: { verticalScaling: 'FIXED' } };

  test.each([
    ['keeps its inner margin around a grown child', {}, { a: { height: 50 } }, 112],
    ['shrinks with its children', {}, { b: hidden }, 62],
    ['grows although its height is fixed', fixed, { a: { height: 50 } }, 112],
    ['never shrinks when its height is fixed', fixed, { b: hidden }, 82],
    ['is gone with its children when it is a group', { type: 'group' }, { a: hidden, b: hidden }, 0],
  ] as const)('%s', (_, sketch, reports, after) => {
    expect(solve(card(sketch), reports)('after')).toEqual([after]);
  });
});

test('what follows hidden first objects takes their place, however small the padding above', () => {
  const row = [objectOf('a', 0, 20), objectOf('b', 28, 20), objectOf('c', 56, 20)];
  const screen = screenOf([objectOf('row', 0, 76, { type: 'section', children: row })]);
  expect(solve(screen, { a: hidden })('b', 'c')).toEqual([0, 28]);
  expect(solve(screen, { a: hidden, b: hidden })('c')).toEqual([0]);
});

test('bars neither push nor are pushed', () => {
  const bar = (id: string, top: number) =>
    objectOf(id, top, 56, { responsivity: { verticalPositioning: 'FIXED_ON_SCROLL' } });
  const screen = screenOf([objectOf('text', 100, 20)], [bar('top', 20), bar('tabs', 788)]);
  expect(solve(screen, { top: { height: 90 }, text: { height: 900 } })('top', 'tabs', 'text')).toEqual([
    20, 788, 100,
  ]);
});

test('places that stay the same are the same objects', () => {
  const design = getScreenDesign(
    screenOf([objectOf('a', 0, 20), objectOf('b', 36, 20), objectOf('c', 72, 20)]),
    'mobile',
    {},
  );
  const before = solveLayout(design, {});
  const after = solveLayout(design, { b: { height: 30 } }, before);
  expect(after.a).toBe(before.a);
  expect(after.c).toEqual({ y: 82, height: 20 });
});
