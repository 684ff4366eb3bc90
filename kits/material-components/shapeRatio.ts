type PictureShape = 'portrait' | 'landscape' | 'square';

const ratios = { portrait: 2 / 3, landscape: 3 / 2, square: 1 };

/** Width to height. */
export const shapeRatio = (shape: PictureShape = 'square'): number => ratios[shape];
