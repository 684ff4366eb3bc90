import type { Transition } from '../definition/action';
import { getLayerPlaces } from './transitions';

const phone = { width: 390, height: 844 };

test.each<
  [Transition | null, string, { x?: number; y?: number; opacity?: number }, { x?: number; y?: number }]
>([
  ['TRANSITION_PUSH', 'web', { x: 390 }, { x: -39 }],
  ['TRANSITION_PUSH', 'android', { y: 100, opacity: 0 }, { y: -10 }],
  ['TRANSITION_MODAL', 'web', { y: 844 }, {}],
  ['TRANSITION_MODAL', 'android', { y: 100, opacity: 0 }, {}],
  ['TRANSITION_FLOAT_UP', 'android', { y: 844 }, {}],
  ['TRANSITION_FLOAT_RIGHT', 'web', { x: -390 }, {}],
  ['TRANSITION_SLIDE_LEFT', 'web', { x: 392 }, { x: -392 }],
  ['TRANSITION_SLIDE_DOWN', 'web', { y: -846 }, { y: 846 }],
  ['TRANSITION_NONE', 'android', {}, {}],
  [null, 'web', {}, {}],
])('%s on %s', (transition, platform, top, under) => {
  expect(getLayerPlaces(transition, phone, platform)).toMatchObject({
    top: { x: 0, y: 0, opacity: 1, ...top },
    under: { x: 0, y: 0, opacity: 1, ...under },
  });
});
