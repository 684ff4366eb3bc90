import type { Placement, Responsivity } from '../../runner/definition/object';

/** How an object's left and right edges adapt to wider and narrower phones. */
export interface Sides {
  readonly layout: Pick<Placement, 'left' | 'right' | 'width' | 'marginLeft'>;
  readonly responsivity: Pick<Responsivity, 'horizontalScaling'>;
}

/** Fills the space between the two margins. */
export const between = (left: number, right: number): Sides => ({
  layout: { left, right },
  responsivity: { horizontalScaling: 'SCALES_WITH_PARENT' },
});

export const fromLeft = (left: number, width: number): Sides => ({
  layout: { left, width },
  responsivity: { horizontalScaling: 'FIXED' },
});

export const fromRight = (right: number, width: number): Sides => ({
  layout: { left: '100%', width, marginLeft: -width - right },
  responsivity: { horizontalScaling: 'FIXED' },
});

export const centred = (width: number, fromMiddle: number): Sides => ({
  layout: { left: '50%', width, marginLeft: fromMiddle },
  responsivity: { horizontalScaling: 'FIXED' },
});

/** Fractions of the container's width. */
export const inPercent = (left: number, width: number): Sides => ({
  layout: { left: `${left * 100}%`, width: `${width * 100}%` },
  responsivity: { horizontalScaling: 'SCALES_WITH_PARENT' },
});
