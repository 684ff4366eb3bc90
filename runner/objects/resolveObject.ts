import { normalizeAttributes } from '../branding/normalizeAttributes';
import type { Branding } from '../definition/app';
import type { DeviceClass } from '../definition/deviceClass';
import type { LayoutObject } from '../definition/object';
import { getResponsiveObject } from '../layout/getResponsiveObject';

const drawn = new WeakMap<
  LayoutObject,
  { readonly branding: Branding | undefined; readonly object: LayoutObject }
>();

/** The object as its component gets it: for the device class, colours and fonts resolved. */
export function resolveObject(
  record: LayoutObject,
  device: DeviceClass,
  branding: Branding | undefined,
): LayoutObject {
  const form = getResponsiveObject(record, device);
  const known = drawn.get(form);
  if (known && known.branding === branding) return known.object;
  const object = { ...form, attributes: normalizeAttributes(form.attributes, branding) } as LayoutObject;
  drawn.set(form, { branding, object });
  return object;
}
