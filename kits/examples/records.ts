import type { ResolvedListItem } from '../../runner/definition/kit';

/** Records as the runner hands them to a list. */
export const records = <const Item extends object>(
  ...items: readonly Item[]
): readonly (Item & ResolvedListItem)[] =>
  items.map((item, index) => {
    const id = `record-${index}`;
    return { ...item, id, _meta: { record: { id } } } as Item & ResolvedListItem;
  });

/** An action that takes a moment, to see what a press does. */
export const act = async () => new Promise<boolean>(resolve => setTimeout(resolve, 1500, true));
