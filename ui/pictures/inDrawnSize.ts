import { PixelRatio } from 'react-native';
import type { ResolvedImage } from '../../runner/definition/kit';

/** How large a picture is drawn, in points. */
export interface DrawnSize {
  readonly w?: number;
  readonly h?: number;
  readonly fit?: 'crop';
}

/** Asks for no more of a picture than is drawn. Only the image host knows how; its addresses carry "orient". */
export function inDrawnSize(source: ResolvedImage, size: DrawnSize): ResolvedImage {
  if (typeof source === 'number' || !/[?&]orient\b/.test(source.uri)) return source;
  const asked = Object.entries({ ...size, dpr: PixelRatio.get() });
  return { uri: `${source.uri}${asked.map(([name, value]) => `&${name}=${value}`).join('')}` };
}
