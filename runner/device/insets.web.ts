import type { Insets } from './contracts/insets';

export type * from './contracts/insets';

export const insets: Insets = {
  read: () => ({ top: areaAt('top'), bottom: areaAt('bottom') }),
};

/** Only a page's style can ask the browser for these areas, so the page's root carries them. */
function areaAt(edge: 'top' | 'bottom'): number {
  const name = `--${edge}-inset-area`;
  const root = document.documentElement;
  if (!root.style.getPropertyValue(name)) root.style.setProperty(name, `env(safe-area-inset-${edge}, 0px)`);
  return parseFloat(getComputedStyle(root).getPropertyValue(name)) || 0;
}
