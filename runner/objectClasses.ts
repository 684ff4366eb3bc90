import type { ObjectClasses } from './context/baseProps';
import { drawnClasses } from './objects/classes';

const delivered: Partial<ObjectClasses> = { ...drawnClasses };

/** Which component draws which type of object. */
export const objectClasses = delivered as ObjectClasses;
