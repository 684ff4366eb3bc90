import type { UseMouseDrag } from './mouseDrag';

/** Fingers move a scroll view by themselves. */
export const useMouseDrag: UseMouseDrag = () => {};
