import { useMemo, type ReactNode } from 'react';
import { useLayoutGuides } from '../context/layoutGuides';
import { useRunnerContext } from '../context/runnerContext';
import type { LayoutObject } from '../definition/object';
import { drawObject, type DrawnInstance } from './drawObject';
import { flowStyle, boxStyle } from './placing/boxStyle';
import { Frame, MeasuredFrame } from './placing/Frame';
import { useScreenPlan } from './placing/screenPlan';
import { useDrawnBox } from './placing/useDrawnBox';

interface Props {
  readonly instance: DrawnInstance;
  /** The object keeps its room but isn't there. */
  readonly isBlank?: boolean;
  /** Stands there in place of the object. */
  readonly children?: ReactNode;
}

/** Puts an object where the layout says; one that isn't part of the screen's layout stands in the flow. */
export function PlacedObject({ instance, isBlank = false, children }: Props) {
  const { object, pushId } = instance;
  const runner = useRunnerContext();
  const { top } = useLayoutGuides();
  const node = useScreenPlan()?.design.nodes.get(object.id);
  const box = useDrawnBox(pushId);
  const reach = node?.extendsUnderStatusBar ? top + topBorder(object) : 0;
  // The object itself isn't drawn again when it only moves.
  const content = useMemo(
    () => children ?? (!isBlank && drawObject(instance, runner, node, reach)),
    [children, instance, isBlank, node, reach, runner],
  );

  const style = node ? boxStyle(node, box, reach) : flowStyle(object);
  if (isBlank || node?.sizing !== 'content') return <Frame style={style}>{content}</Frame>;
  return (
    <MeasuredFrame pushId={pushId} onHeight={runner.setHeight} style={style}>
      {content}
    </MeasuredFrame>
  );
}

/** A border that would show at the window's edge goes beyond it. */
function topBorder({ type, attributes }: LayoutObject): number {
  if (type !== 'section') return 0;
  const { borderWidth = 0, borderStyle } = attributes;
  return borderStyle === 'none' ? 0 : borderWidth;
}
