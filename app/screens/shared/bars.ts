import { type Actions, appBar, back, image, layers, navigate, type Text } from '../../../authoring';

interface Ways {
  /** Where the arrow leads; null leaves it out. */
  readonly arrow?: Actions | null;
  /** Shows the way to the member's own page. */
  readonly menu?: boolean;
}

const look = { backgroundColor: '@primary', color: '@text', shadow: true, v2: true } as const;

const icons = ({ arrow = back, menu = false }: Ways) => ({
  ...(arrow && { leftIcon: { icon: 'arrow-back-ios', accessibleName: '戻る', action: arrow } as const }),
  ...(menu && {
    rightIcon1: {
      icon: 'dehaze',
      accessibleName: 'マイページ',
      action: navigate('マイページ', 'slideLeft'),
    } as const,
  }),
});

/** The bar at the top of most screens. */
export const titleBar = (title: Text, ways: Ways = {}) =>
  appBar({
    ...look,
    ...icons(ways),
    title: { text: title, align: 'center', styles: { text: { fontWeight: '700' } } },
  });

/** The bar of the pages that a visitor sees first. */
export const logoBar = (ways: Ways = { arrow: null, menu: true }) =>
  layers([appBar({ ...look, ...icons(ways) }), image('logo', { width: 120, height: 40, fit: 'contain' })]);
