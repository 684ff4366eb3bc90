/** What else has to happen when an action reaches the store, by the action's type. */
export type Reactions = Readonly<Record<string, (action: never) => void>>;
