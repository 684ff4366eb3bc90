import { colour, type Colour } from './palette';
import { box, flat, group, type Art } from './shapes';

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
    return [
      {
        kind: 'words',
        text,
        x: x + shift,
        y,
        size,
        family,
        weight,
        spacing: wide,
        align: setting.align ?? 'start',
        fill: setting.fill ?? colour.ink,
      },
    ];
  };

/** What a picture says first. */
export const headline = set("'Noto Serif CJK JP'", 700, 0.04);
/** Quieter words in the same hand. */
export const phrase = set("'Noto Serif CJK JP'", 400, 0.06);
/** Explanations, down to 11 points. */
export const note = set("'Noto Sans CJK JP'", 400, 0.02);

/** A few words on a round strip, its middle at `x` and `y`. */
export const badge = (text: string, x: number, y: number, width: number, fill: Colour = colour.ink): Art =>
  group(
    flat(box(x - width / 2, y - 13, width, 26, 13), fill),
    note(text, x, y + 4.4, 12, { align: 'middle', fill: colour.white, spacing: 0 }),
  );
