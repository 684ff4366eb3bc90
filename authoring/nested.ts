/** One thing, or lists within lists of them, so that a function can return as many as it likes. */
export type Nested<T> = T | readonly Nested<T>[];

export const flatten = <T>(nested: Nested<T>): T[] =>
  Array.isArray(nested) ? nested.flatMap(flatten<T>) : [nested as T];
