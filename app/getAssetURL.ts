import type { AssetOptions, AssetURL } from '../runner/data/bindings/context';
import { pictures } from './assets/pictures';
import { services } from './settings';

const builtIn = new Map<string, number>(Object.values(pictures).map(({ asset, source }) => [asset, source]));

/** The picture built into the app under this name; any other is fetched. */
export function getAssetURL(name: string, options: AssetOptions = {}): AssetURL {
  const source = options.preferRemoteAsset === true ? undefined : builtIn.get(name);
  return source ?? `${services.assets}${name}`;
}
