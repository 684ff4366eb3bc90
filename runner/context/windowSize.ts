import { Dimensions, useWindowDimensions } from 'react-native';
import { useAppContext } from './appContext';
import type { HostSettings } from './hostSettings';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The room that the app has: the window, or the column that its host keeps it to. */
export const getWindowSize = (host: HostSettings): Size => fit(Dimensions.get('window'), host);

/** The same, followed. */
export const useWindowSize = (): Size => fit(useWindowDimensions(), useAppContext().host);

const fit = ({ width, height }: Size, { maxWidth = Infinity }: HostSettings): Size => ({
  width: Math.min(width, maxWidth),
  height,
});
