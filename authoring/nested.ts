/** One thing, or several in lists within lists: so that shared pieces can return as many as they like. */
export type Nested<T> = T | readonly Nested<T>[];

export const flatten = <T>(nested: Nested<T>): T[] =>
  Array.isArray(nested) ? nested.flatMap(flatten<T>) : [nested as T];
