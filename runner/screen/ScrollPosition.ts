import type { RefObject } from 'react';
import { Dimensions, type ScrollView } from 'react-native';
import { ScrollWindow } from '../objects/placing/ScrollWindow';

/** This close to its end, the content counts as scrolled through. */
const END_ZONE = 20;
/** Scrolling waits so long for the layout of what the same tap has changed. */
const LAYOUT_TIME = 200;

/** How far the screen's body is scrolled, and what of it is in sight. */
export class ScrollPosition {
  readonly view: RefObject<ScrollView | null> = { current: null };
  /** Told to the lists: they draw only the rows near it. */
  readonly window = new ScrollWindow(Dimensions.get('window').height);
  private contentHeight = 0;

  readonly setView = (view: ScrollView | null) => {
    this.view.current = view;
  };

  readonly moved = (offset: number) => this.window.moveTo(offset, this.window.height);

  readonly sized = (height: number) => this.window.moveTo(this.window.offset, height);

  readonly filled = (contentHeight: number) => {
    this.contentHeight = contentHeight;
  };

  readonly isNearEnd = () => this.window.offset + this.window.height >= this.contentHeight - END_ZONE;

  readonly scrollTo = (y = 0) =>
    void setTimeout(() => this.view.current?.scrollTo({ x: 0, y, animated: true }), LAYOUT_TIME);
}
