const japanese = [
  'Noto Sans JP',
  'Noto Sans CJK JP',
  'Hiragino Sans',
  'Hiragino Kaku Gothic ProN',
  'Meiryo',
  'Yu Gothic',
];

/** The family if the device has it, else its own Japanese sans serif: no font is downloaded. */
export function systemFont(family: string): string {
  const families = [...new Set([family, ...japanese])].filter(name => name !== 'sans-serif');
  return [...families.map(name => `"${name.replaceAll('"', '')}"`), 'sans-serif'].join(', ');
}
