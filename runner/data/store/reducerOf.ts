import type { Reducer, UnknownAction } from 'redux';

/** What an action, by its type, makes of a slice. Each change names the action that it expects. */
type Changes<State> = Readonly<Record<string, (state: State, action: never) => State>>;

/** A reducer that leaves its slice as it is for every action outside the table. */
export const reducerOf =
  <State>(initial: State, changes: Changes<State>): Reducer<State> =>
  (state = initial, action: UnknownAction) =>
    changes[action.type]?.(state, action as never) ?? state;
