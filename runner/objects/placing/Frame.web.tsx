import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import type { FrameProps, MeasuredFrameProps } from './frameProps';

/*
 * There is a frame around every object, so it is a bare element with as few styles of its own as can be:
 * a View costs the browser as much as a text.
 */

/** Like a View. Touches beside what stands in a frame go to what lies beneath, unless it is solid. */
const rules = `
  .frame {
    display: flex; flex-direction: column; position: relative; z-index: 0;
    box-sizing: border-box; border: 0 solid; pointer-events: none;
  }
  .frame.solid, :where(.frame) > * { pointer-events: auto; }
`;
document.head.append(Object.assign(document.createElement('style'), { textContent: rules }));

/** The view in which an object stands, or with which it is drawn. */
export const Frame = ({ style, isSolid = false, children }: FrameProps) => (
  <div className={isSolid ? 'frame solid' : 'frame'} style={style as CSSProperties}>
    {children}
  </div>
);

/** A frame whose height the content decides; reports it before it is first shown and at each change. */
export function MeasuredFrame({ pushId, onHeight, style, children }: MeasuredFrameProps) {
  const ref = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = ref.current!;
    const measure = () => onHeight(pushId, element.offsetHeight);
    measure();
    return observe(element, measure);
  }, [pushId, onHeight]);
  return (
    <div ref={ref} className="frame" style={style as CSSProperties}>
      {children}
    </div>
  );
}

const measures = new WeakMap<Element, () => void>();
let observer: ResizeObserver | undefined;

/** One observer for all: the browser tells everything that changed in one go, before it paints. */
function observe(element: Element, measure: () => void): () => void {
  observer ??= new ResizeObserver(entries => entries.forEach(({ target }) => measures.get(target)?.()));
  measures.set(element, measure);
  observer.observe(element);
  return () => observer?.unobserve(element);
}
