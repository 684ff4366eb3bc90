import { colour, type Colour } from './palette';
import type { Art } from './shapes';

interface Setting {
  fill?: Colour;
  align?: 'start' | 'middle';
  spacing?: number;
}

const set = (family: string, weight: number, spacing: number) =>
  function words(text: string, x: number, y: number, size: number, setting: Setting = {}): Art {
    const wide = (setting.spacing ?? spacing) * size;
    // The space behind the last letter, and the blank half of a closing mark, would push centred words to the left.
    const shift = setting.align === 'middle' ? (wide + (/[、。]$/.test(text) ? size * 0.6 : 0)) / 2 : 0;
    return (
      `<text x="${x + shift}" y="${y}" font-family="${family}" font-weight="${weight}" font-size="${size}" ` +
      `letter-spacing="${wide}" text-anchor="${setting.align ?? 'start'}" fill="${setting.fill ?? colour.ink}">${text}</text>`
    );
  };

/** What a picture says first. */
export const headline = set("'Noto Serif CJK JP'", 700, 0.04);
/** Quieter words in the same hand. */
export const phrase = set("'Noto Serif CJK JP'", 400, 0.06);
/** Explanations, down to 11 points. */
export const note = set("'Noto Sans CJK JP'", 400, 0.02);
