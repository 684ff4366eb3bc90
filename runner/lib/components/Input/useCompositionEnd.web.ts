import { useEffect, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Calls when an input method has finished a piece of text in the field. */
export function useCompositionEnd(field: RefObject<TextInput | null>, onEnd: (text: string) => void): void {
  useEffect(() => {
    const element = field.current as unknown as HTMLInputElement;
    const tell = () => onEnd(element.value);
    element.addEventListener('compositionend', tell);
    return () => element.removeEventListener('compositionend', tell);
  }, [field, onEnd]);
}
