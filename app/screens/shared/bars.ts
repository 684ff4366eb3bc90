import { type Actions, appBar, back, image, layers, navigate, type Text } from '../../../authoring';

export interface BarIcons {
  /** What the arrow does; null leaves it out. */
  readonly arrow?: Actions | null;
  /** What a cross does that stands in the place of the arrow. */
  readonly cross?: Actions;
  /** The icon that opens the member's own page. */
  readonly menu?: 'menu' | 'dehaze' | 'settings';
}

interface BarLook extends BarIcons {
  readonly titleWeight?: '500' | '700';
}

const look = { backgroundColor: '@primary', color: '@text', shadow: true, v2: true } as const;

const icons = ({ arrow = back, cross, menu }: BarIcons) => ({
  ...(arrow && { leftIcon: { icon: 'arrow-back-ios', accessibleName: '戻る', action: arrow } as const }),
  ...(cross && { leftIcon: { icon: 'close', accessibleName: '閉じる', action: cross } as const }),
  ...(menu && {
    rightIcon1: { icon: menu, accessibleName: 'マイページ', action: navigate('マイページ', 'slideLeft') },
  }),
});

/** The bar at the top of most screens. */
export const titleBar = (title: Text, { titleWeight = '700', ...barIcons }: BarLook = {}) =>
  appBar({
    ...look,
    ...icons(barIcons),
    title: { text: title, align: 'center', styles: { text: { fontWeight: titleWeight } } },
  });

/** The bar of the home pages. */
export const logoBar = (arrow: Actions | null = null) =>
  layers([
    appBar({ ...look, ...icons({ arrow, menu: 'menu' }) }),
    image('logo', { width: 120, height: 40, fit: 'contain' }),
  ]);
