import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Phones tell nothing of their input methods. */
export const useCompositionEnd = (
  _field: RefObject<TextInput | null>,
  _onEnd: (text: string) => void,
): void => {};
