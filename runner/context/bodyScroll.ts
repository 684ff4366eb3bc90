import { createContext, useContext } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/** What a screen asks of the list that is its whole body. */
interface BodyScroll {
  /** To be told what scrolls. */
  readonly setView: (view: ScrollView | null) => void;
  readonly scrolling: ScrollViewProps;
  /** Kept free above the first object and below the last one. */
  readonly above: number;
  readonly below: number;
}

const Scroll = createContext<BodyScroll | null>(null);

export const BodyScrollProvider = Scroll.Provider;

export function useBodyScroll(): BodyScroll {
  const scroll = useContext(Scroll);
  if (!scroll) throw new Error('Only the body of a screen can be one long list.');
  return scroll;
}
