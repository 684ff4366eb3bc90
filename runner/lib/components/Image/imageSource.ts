import type { BindingEvalContext } from '../../../data/bindings/context';
import { joinURL } from '../../../data/pure/addresses';
import { isRecord } from '../../../data/pure/recordPaths';
import type { BindingOptions } from '../../../definition/binding';
import type { ResolvedImage } from '../../../definition/kit';

type Hosts = Pick<BindingEvalContext, 'getAssetURL' | 'getImageUploadsBaseURL' | 'getFileUploadsBaseURL'>;

const addressOf = (value: unknown): string | undefined => {
  const address = isRecord(value) ? value.url : value;
  return typeof address === 'string' && address ? address : undefined;
};

/** A picture that the definition names: it is built into the app, or lies on the asset host. */
export function assetSource(value: unknown, { getAssetURL }: Hosts): ResolvedImage | undefined {
  const name = addressOf(value);
  if (!name) return undefined;
  const asset = getAssetURL(name);
  // In the browser a built-in picture comes as a source already.
  return typeof asset === 'string' ? { uri: asset } : asset;
}

/** A picture that a record holds: an upload, or any address. */
export function storedSource(value: unknown, hosts: Hosts): ResolvedImage | undefined {
  const address = addressOf(value);
  if (!address) return undefined;
  if (/^(https?|file|data|blob):/.test(address)) return { uri: secured(address, hosts) };
  return { uri: `${joinURL(hosts.getImageUploadsBaseURL(), address)}?orient` };
}

/** Pages and phones refuse pictures over http, but the app's own servers are asked as they are set. */
export function secured(address: string, hosts: Hosts): string {
  const own = [hosts.getImageUploadsBaseURL(), hosts.getFileUploadsBaseURL()];
  return own.some(base => address.startsWith(base)) ? address : address.replace(/^http:\/\//, 'https://');
}

/** What stands in for an empty picture, where the binding names something. */
export const placeholderSource = (options: BindingOptions | undefined, hosts: Hosts) =>
  options?.placeholderImageEnabled ? assetSource(options.placeholderImage, hosts) : undefined;
