import { PixelRatio } from 'react-native';
import type { AssetOptions } from './data/bindings/context';
import { encodeQuery } from './data/pure/addresses';
import { deviceFacts } from './device/deviceFacts';

/** The address of a picture on an image host, which delivers it as the device needs it. */
export function getRemoteAssetURL(
  baseURL: string,
  name: string,
  { preferRemoteAsset: _, ...options }: AssetOptions = {},
): string {
  const auto = deviceFacts.platform === 'web' ? 'format,compress' : 'compress';
  return `${baseURL}/${name}?${encodeQuery({ orient: '', auto, dpr: Math.max(2, PixelRatio.get()), ...options })}`;
}
