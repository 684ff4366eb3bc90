import type { Text } from '../../../authoring';

/** A line of the menu's lists: what it is called, and an arrow that leads there. */
export const menuRow = (name: Text) =>
  ({
    firstLine: { text: name, styles: { text: { fontWeight: '700' } } },
    rightSection: { icon: 'arrow-forward-ios', iconColor: '@text' },
  }) as const;

/** How these lists look. */
export const menuList = { dividerColor: '@text' } as const;
