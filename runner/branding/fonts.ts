import type { Branding } from '../definition/app';
import type { FontWeight } from '../definition/kit';
import { defaultBranding } from './defaultBranding';
import { systemFont } from './systemFont';

/** The font to draw a family, "@body" or "@heading" with. */
export function normalizeFontFamily(family: string, branding: Branding = defaultBranding): string {
  switch (family) {
    case '@body':
      return systemFont(branding.fonts.body.family);
    case '@heading':
      return systemFont(branding.fonts.heading.family);
    default:
      return family.includes(',') ? family : systemFont(family);
  }
}

const names: Readonly<Record<string, FontWeight>> = { normal: '400', regular: '400', bold: '700' };

export function translateFontWeight(weight: string | number): FontWeight {
  const text = String(weight);
  if (/^[1-9]00$/.test(text)) return text as FontWeight;
  return names[text] ?? '400';
}
