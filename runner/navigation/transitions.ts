import type { Transition } from '../definition/action';
import type { Shift } from '../views/animatedLayerProps';

interface TransitionConfig {
  readonly axis: 'x' | 'y';
  /** Positive: the top layer comes from the right or from below. */
  readonly direction: 1 | -1 | 0;
  /** How far the layer beneath moves along, as a share of the way. */
  readonly underViewMultiple: number;
  readonly dimUnderView: boolean;
  /** Kept free between the two layers while both move. */
  readonly gap: number;
}

const over = (axis: 'x' | 'y', direction: 1 | -1 | 0, underViewMultiple = 0): TransitionConfig => ({
  axis,
  direction,
  underViewMultiple,
  dimUnderView: true,
  gap: 0,
});

const sideBySide = (axis: 'x' | 'y', direction: 1 | -1): TransitionConfig => ({
  axis,
  direction,
  underViewMultiple: 1,
  dimUnderView: false,
  gap: 2,
});

const TRANSITION_CONFIG: Readonly<Record<Transition, TransitionConfig>> = {
  TRANSITION_PUSH: over('x', 1, 0.1),
  TRANSITION_MODAL: over('y', 1),
  TRANSITION_NONE: over('x', 0),
  TRANSITION_SLIDE_LEFT: sideBySide('x', 1),
  TRANSITION_SLIDE_RIGHT: sideBySide('x', -1),
  TRANSITION_SLIDE_UP: sideBySide('y', 1),
  TRANSITION_SLIDE_DOWN: sideBySide('y', -1),
  TRANSITION_FLOAT_LEFT: over('x', 1),
  TRANSITION_FLOAT_RIGHT: over('x', -1),
  TRANSITION_FLOAT_UP: over('y', 1),
  TRANSITION_FLOAT_DOWN: over('y', -1),
};

export interface LayerPlaces {
  /** The top layer before it has come and after it has gone. */
  readonly top: Shift;
  /** The layer beneath while the top one is in place. */
  readonly under: Shift;
  readonly dimsUnder: boolean;
}

interface Window {
  readonly width: number;
  readonly height: number;
}

/** On phones these two rise a short way and fade in, as the system's own screens do. */
const risesOnAndroid = (transition: Transition) =>
  transition === 'TRANSITION_PUSH' || transition === 'TRANSITION_MODAL';

export function getLayerPlaces(
  transition: Transition | null | undefined,
  window: Window,
  platform: string,
): LayerPlaces {
  const kind = transition ?? 'TRANSITION_NONE';
  const { axis, direction, underViewMultiple, dimUnderView, gap } = TRANSITION_CONFIG[kind];
  const rises = platform === 'android' && risesOnAndroid(kind);
  const way = rises ? 100 : direction * (axis === 'x' ? window.width : window.height);
  const space = gap * direction;
  const shifted = (by: number, opacity: number): Shift => ({
    x: axis === 'x' && !rises ? by : 0,
    y: axis === 'y' || rises ? by : 0,
    opacity,
  });
  return {
    top: shifted(way + space, rises ? 0 : 1),
    under: shifted(0 - underViewMultiple * way - space, 1),
    dimsUnder: dimUnderView,
  };
}

export const getDuration = (transition: Transition | null | undefined): number =>
  transition === 'TRANSITION_NONE' ? 0 : 300;

/** A layer that stands still is simply gone when its route is. */
export const movesTopLayer = (transition: Transition | null | undefined): boolean =>
  TRANSITION_CONFIG[transition ?? 'TRANSITION_NONE'].direction !== 0;
