import type { BindingSource } from '../../definition/binding';

type SourceOf<T extends BindingSource['type']> = Extract<BindingSource, { readonly type: T }>;

/** The sources of a type that occur anywhere in a nested structure, in its order. */
export function findSources<T extends BindingSource['type']>(tree: unknown, type: T): readonly SourceOf<T>[] {
  if (typeof tree !== 'object' || tree === null) return [];
  const inner = Object.values(tree).flatMap(member => findSources(member, type));
  return (tree as { readonly type?: unknown }).type === type ? [tree as SourceOf<T>, ...inner] : inner;
}

export const searchForSource = (tree: unknown, type: BindingSource['type']): boolean =>
  findSources(tree, type).length > 0;
