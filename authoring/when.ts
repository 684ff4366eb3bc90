import { Action, type Actions } from './actions';
import { flatten } from './nested';
import type { Content, ScreenObject } from './objects/object';
import type { Test } from './values/values';

/** Does, or shows, something only while the test holds. */
export function when(test: Test, actions: Actions): Actions;
export function when(test: Test, content: Content): Content;
export function when(test: Test, subject: Actions | Content): Actions | Content {
  return flatten<Action | ScreenObject>(subject).map(part =>
    part instanceof Action ? onlyIf(test, part) : { ...part, shownWhile: [...part.shownWhile, test] },
  ) as Actions | Content;
}

function onlyIf(test: Test, action: Action): Action {
  if (action.condition) throw new Error('An action can depend on one test only.');
  return new Action(action.write, test);
}
