import { Action, ConditionalAction } from './actions';
import { flatten, type Nested } from './nested';
import type { Content, ScreenObject } from './objects/object';
import type { Test } from './values/values';

/**
 * Does or shows something only while the test holds. Actions ask it once, before the first of them. Only
 * content can depend on several tests.
 */
export function when(test: Test, actions: Nested<Action>): Nested<ConditionalAction>;
export function when(test: Test, content: Content): Content;
export function when(test: Test, subject: Nested<Action> | Content): Nested<ConditionalAction> | Content {
  const question = { test };
  return flatten<Action | ScreenObject>(subject).map(part =>
    part instanceof Action
      ? new ConditionalAction(part, question)
      : { ...part, shownWhile: [...part.shownWhile, test] },
  ) as Nested<ConditionalAction> | Content;
}
