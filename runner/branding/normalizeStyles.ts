import type { Branding } from '../definition/app';
import type { ManifestProp, ResolvedTextStyle } from '../definition/kit';
import type { TextStyle } from '../definition/style';
import { normalizeAttributes } from './normalizeAttributes';
import { givenTextStyles } from './styles';

/** How a kit draws a text prop: the manifest's defaults under what the object's attributes say. */
export function normalizeStyles(
  prop: ManifestProp,
  attributes: Readonly<Record<string, unknown>>,
  branding: Branding | undefined,
): ResolvedTextStyle {
  const own = (attributes.styles as Readonly<Record<string, TextStyle>> | undefined)?.[prop.name];
  const asked = { ...prop.styles, ...own };
  // The object's own attributes stand beside the style's for tokens such as "@contrast:backgroundColor".
  const resolved = normalizeAttributes({ ...attributes, ...asked }, branding);
  return givenTextStyles(
    Object.fromEntries(Object.keys(asked).map(key => [key, resolved[key as keyof TextStyle]])),
  );
}
