import { useLayoutEffect, useRef, type CSSProperties, type ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

/*
 * There is a frame around every object, so it is a bare element: a View costs the browser as much as a text.
 */

interface Props {
  readonly style: ViewStyle;
  /** Touches beside the children go to what lies beneath. */
  readonly isOpen: boolean;
  readonly children?: ReactNode;
}

/** The view in which an object stands. */
export const Frame = ({ style, isOpen, children }: Props) => (
  <div style={asColumn(style, isOpen ? 'none' : 'auto')}>{children}</div>
);

interface MeasuredProps extends Omit<Props, 'isOpen'> {
  readonly pushId: string;
  readonly tell: (pushId: string, height: number) => void;
}

/** A frame whose height the content decides; tells it before it is first shown and at each change. */
export function MeasuredFrame({ pushId, tell, style, children }: MeasuredProps) {
  const ref = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = ref.current!;
    const measure = () => tell(pushId, element.offsetHeight);
    measure();
    return observe(element, measure);
  }, [pushId, tell]);
  return (
    <div ref={ref} style={asColumn(style)}>
      {children}
    </div>
  );
}

/** The frames inside an open one say themselves that they take touches. */
const asColumn = (style: ViewStyle, pointerEvents: 'auto' | 'none' = 'auto') =>
  ({
    position: 'relative',
    zIndex: 0,
    ...style,
    display: 'flex',
    flexDirection: 'column',
    pointerEvents,
  }) as CSSProperties;

const measures = new WeakMap<Element, () => void>();
let observer: ResizeObserver | undefined;

/** One observer for all: the browser tells everything that changed in one go, before it paints. */
function observe(element: Element, measure: () => void): () => void {
  observer ??= new ResizeObserver(entries => entries.forEach(({ target }) => measures.get(target)?.()));
  measures.set(element, measure);
  observer.observe(element);
  return () => observer?.unobserve(element);
}
