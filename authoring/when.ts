import { Action, type Actions } from './actions';
import { flatten } from './nested';
import { together } from './objects/containers';
import type { Content, ScreenObject } from './objects/object';
import type { Test } from './values/values';

/** Does, or shows, something only while the test holds. */
export function when(test: Test, actions: Actions): Actions;
export function when(test: Test, content: Content): ScreenObject;
export function when(test: Test, subject: Actions | Content): Actions | ScreenObject {
  const parts = flatten<Action | ScreenObject>(subject);
  if (parts.every(part => part instanceof Action)) return parts.map(action => onlyIf(test, action));
  const objects = parts as ScreenObject[];
  const object = objects.length === 1 ? objects[0]! : together(objects);
  return { ...object, shownWhile: [...object.shownWhile, test] };
}

function onlyIf(test: Test, action: Action): Action {
  if (action.condition) throw new Error('An action can depend on one test only.');
  return new Action(action.write, test);
}
