import { pictures } from './assets/pictures';
import { getAssetURL } from './getAssetURL';
import { services } from './settings';

const { asset, source } = pictures.logo;

test.each([
  ['a picture built into the app', asset, {}, source],
  ['what the app has not', 'icon.png', {}, `${services.assets}icon.png`],
  ['what shall come from the server', asset, { preferRemoteAsset: true }, `${services.assets}${asset}`],
] as const)('finds %s', (_, name, options, found) => {
  expect(getAssetURL(name, options)).toBe(found);
});
