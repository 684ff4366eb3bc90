import type { Art, Shape } from './parts/shapes';

let clips = 0;

/** The art as pieces of SVG. */
export const writeSvg = (art: Art): string => art.map(write).join('');

function write(shape: Shape): string {
  switch (shape.kind) {
    case 'surface':
      return `<path d="${shape.d}" fill="${shape.fill}" opacity="${shape.opacity}"/>`;
    case 'line':
      return `<path d="${shape.d}" fill="none" stroke="${shape.stroke}" stroke-width="${shape.weight}" stroke-linecap="round" stroke-linejoin="round" vector-effect="non-scaling-stroke"/>`;
    case 'placed': {
      const { x, y, scaleX, scaleY, degrees } = shape.at;
      const transform = `translate(${x} ${y}) scale(${scaleX} ${scaleY}) rotate(${degrees})`;
      return `<g transform="${transform}">${writeSvg(shape.parts)}</g>`;
    }
    case 'inside': {
      const clip = `c${clips++}`;
      return `<clipPath id="${clip}"><path d="${shape.d}"/></clipPath><g clip-path="url(#${clip})">${writeSvg(shape.parts)}</g>`;
    }
    case 'words':
      return (
        `<text x="${shape.x}" y="${shape.y}" font-family="${shape.family}" font-weight="${shape.weight}" font-size="${shape.size}" ` +
        `letter-spacing="${shape.spacing}" text-anchor="${shape.align}" fill="${shape.fill}">${shape.text}</text>`
      );
  }
}
