/*
 * Drives the back button through the window's history. A small page model keeps its own depth,
 * steps back when asked and reports the new depth through `follow`. History moves finish later, so
 * the tests wait a moment before checking.
 */
import { aMoment } from '../data/testing/until';
import type * as Module from './backButton.web';

/** A page of the app: loaded anew, it starts at its first route, whatever the browser's history holds. */
function openPage(depth = 0) {
  // The module's state starts over, so its entry is read from `history.state` again, as after a
  // reload.
  jest.resetModules();
  const { backButton, stepBackFirst } = require('./backButton') as typeof Module;
  const page = {
    depth,
    stepBackFirst,
    show(newDepth: number) {
      page.depth = newDepth;
      backButton.follow(newDepth);
    },
    close: backButton.onPress(() => {
      if (page.depth === 0) return false;
      page.depth--;
      // The stack drops the route after its transition.
      setTimeout(() => backButton.follow(page.depth), 5);
      return true;
    }),
  };
  page.show(depth);
  return page;
}

const pressBack = async (entries = 1) => {
  history.go(-entries);
  await aMoment();
};

test("the browser's back steps through the app's routes, the app's own back through the browser's entries", async () => {
  const page = openPage();
  const before = history.length;
  page.show(1);
  page.show(2);
  page.show(3);
  expect(history.length).toBe(before + 3);

  await pressBack();
  expect(page.depth).toBe(2);
  await pressBack(2);
  expect(page.depth).toBe(0);

  // At depth 2 the upper layer takes entry 3; going back to 2 calls `close` and leaves the routes.
  for (const depth of [0, 2]) {
    page.show(depth);
    // What lies over the routes goes when it is next drawn.
    const close = jest.fn(() => void setTimeout(end));
    const end = page.stepBackFirst(close);
    await pressBack();
    expect([close.mock.calls.length, page.depth]).toEqual([1, depth]);
  }

  // Leaves the entry of depth 1 ahead, for "forward" to enter without a route.
  page.show(1);
  page.show(0);
  await aMoment();
  history.forward();
  await aMoment();
  expect(page.depth).toBe(0);
  page.show(1);
  await pressBack();
  expect(page.depth).toBe(0);
  page.close();
});

test('a reloaded page leaves the entries of its old routes', async () => {
  for (const routeDepth of [1, 2, 3]) history.pushState({ routeDepth }, '');

  // Starts at entry 3 with depth 0, so `follow` goes back three entries.
  const page = openPage(0);
  await aMoment();
  expect(history.state).toBeNull();
  page.show(1);
  await pressBack();
  expect(page.depth).toBe(0);
  page.close();
});
