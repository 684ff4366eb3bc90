import type { DeviceClass } from '../definition/deviceClass';
import type { LayoutObject } from '../definition/object';

const forms = new WeakMap<LayoutObject, Partial<Record<DeviceClass, LayoutObject>>>();

/** The object in the form that the device class has: its own values over the shared ones. */
export function getResponsiveObject<T extends LayoutObject>(object: T, device: DeviceClass): T {
  const own = object[device];
  if (!own || object.shared?.[device] !== false) return object;
  const known = forms.get(object);
  const form = known?.[device] ?? {
    ...object,
    ...own,
    layout: { ...object.layout, ...own.layout },
    attributes: { ...object.attributes, ...own.attributes },
    responsivity: { ...object.responsivity, ...own.responsivity },
  };
  forms.set(object, { ...known, [device]: form });
  return form as T;
}
