/** The colours of every picture: ink and paper of the brand, warmed by wood, copper and a little green and water. */
export const colour = {
  ink: '#222222',
  walnut: '#4d3f37',
  chestnut: '#7d6150',
  copper: '#b5805f',
  honey: '#d3ab7f',
  vermilion: '#bf5a4a',
  rouge: '#eaa993',
  blush: '#e8c8b6',
  skin: '#f6ddcc',
  tan: '#e9c5a9',
  linen: '#f7f3ed',
  sand: '#ebe2d6',
  stone: '#d3c7b8',
  grey: '#8b8178',
  sage: '#b3beaa',
  moss: '#76846f',
  mist: '#dde6e6',
  water: '#b2cacd',
  lake: '#7f9ea3',
  white: '#ffffff',
} as const;

export type Colour = (typeof colour)[keyof typeof colour] | `#${string}`;

/** `from` moved towards `to`; 0 is all `from`, 1 all `to`. */
export function mix(from: Colour, to: Colour, share: number): Colour {
  const channels = [1, 3, 5].map(at => {
    const [a, b] = [from, to].map(hex => parseInt(hex.slice(at, at + 2), 16)) as [number, number];
    return Math.round(a + (b - a) * share)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
}
