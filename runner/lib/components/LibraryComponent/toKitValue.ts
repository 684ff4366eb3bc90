import type { BindingEvalContext } from '../../../data/bindings/context';
import { toText } from '../../../data/bindings/conditions';
import { joinURL } from '../../../data/pure/addresses';
import { parseStringToNumber } from '../../../data/pure/parseStringToNumber';
import { isRecord } from '../../../data/pure/recordPaths';
import type { ManifestProp } from '../../../definition/kit';
import { assetSource, storedSource } from '../Image/imageSource';

/** The value as a kit receives it; undefined where there is nothing. `stored` is the attribute that it came from. */
export function toKitValue(
  { type }: ManifestProp,
  value: unknown,
  stored: unknown,
  context: BindingEvalContext,
): unknown {
  if (value === undefined || value === null || Number.isNaN(value)) return undefined;
  switch (type) {
    case 'text':
      return toText(value);
    case 'number':
      return typeof value === 'string' ? toNumber(value) : value;
    case 'boolean':
      return typeof value === 'string' ? value === 'true' : value;
    case 'image':
      return isNamedBy(stored, value) ? assetSource(value, context) : storedSource(value, context);
    case 'file':
      return isRecord(value) ? { ...value, url: fileAddress(value.url, context) } : value;
    case 'video':
      return { uri: fileAddress(isRecord(value) ? value.url : value, context) };
    default:
      return value;
  }
}

/** The definition itself holds the picture; any other comes out of a record. */
const isNamedBy = (stored: unknown, value: unknown) =>
  stored === value || (isRecord(stored) && stored.filename1x === value);

function toNumber(text: string): number | undefined {
  const number = parseStringToNumber(text);
  return Number.isNaN(number) ? undefined : number;
}

const fileAddress = (address: unknown, { getFileUploadsBaseURL }: BindingEvalContext): string => {
  const text = toText(address);
  return /^[a-z]+:/.test(text) ? text : joinURL(getFileUploadsBaseURL(), text);
};
