import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** A phone scrolls by touch. */
export function useScrollKeys(_view: RefObject<ScrollView | null>, _isOnTop: boolean): void {}
