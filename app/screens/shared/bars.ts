import { type Actions, appBar, back, image, layers, navigate, type Text } from '../../../authoring';

interface BarIcons {
  /** What the arrow does; null leaves it out. */
  readonly arrow?: Actions | null;
  /** The icon that opens the member's own page. */
  readonly menu?: 'menu' | 'dehaze';
}

const look = { backgroundColor: '@primary', color: '@text', shadow: true, v2: true } as const;

const icons = ({ arrow = back, menu }: BarIcons) => ({
  ...(arrow && { leftIcon: { icon: 'arrow-back-ios', accessibleName: '戻る', action: arrow } as const }),
  ...(menu && {
    rightIcon1: { icon: menu, accessibleName: 'マイページ', action: navigate('マイページ', 'slideLeft') },
  }),
});

/** The bar at the top of most screens. */
export const titleBar = (title: Text, barIcons: BarIcons = {}) =>
  appBar({
    ...look,
    ...icons(barIcons),
    title: { text: title, align: 'center', styles: { text: { fontWeight: '700' } } },
  });

/** The bar of the home pages. */
export const logoBar = (arrow: Actions | null = null) =>
  layers([
    appBar({ ...look, ...icons({ arrow, menu: 'menu' }) }),
    image('logo', { width: 120, height: 40, fit: 'contain', accessibleName: 'Ostrel' }),
  ]);
