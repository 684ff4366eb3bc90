import { useEffect } from 'react';
import { View } from 'react-native';
import type { WindowView as Contract } from './contracts/windowView';

export const WindowView: Contract = ({ onInsets, ...view }) => {
  useEffect(() => onInsets({ top: areaAt('top'), bottom: areaAt('bottom') }), [onInsets]);
  return <View {...view} />;
};

/** Only a page's style can ask the browser for these areas, so the page's root carries them. */
function areaAt(edge: 'top' | 'bottom'): number {
  const name = `--${edge}-inset-area`;
  const root = document.documentElement;
  if (!root.style.getPropertyValue(name)) root.style.setProperty(name, `env(safe-area-inset-${edge}, 0px)`);
  return parseFloat(getComputedStyle(root).getPropertyValue(name)) || 0;
}
