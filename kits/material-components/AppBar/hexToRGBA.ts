/** The same colour in another opacity: of #rgb, #rrggbb, rgb() and rgba(). Any other stays as it is. */
export function hexToRGBA(color: string, alpha: number): string {
  const parts = color.startsWith('#') ? readHex(color.slice(1)) : color.match(/[\d.]+/g);
  return parts ? `rgba(${parts.slice(0, 3).join(', ')}, ${alpha})` : color;
}

const readHex = (digits: string): readonly number[] => {
  const parts = digits.length < 6 ? digits.replace(/./g, '$&$&') : digits;
  return (parts.match(/../g) ?? []).map(part => parseInt(part, 16));
};
