import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { Tappable } from '../../ui/tap/Tappable';
import { type RunnerContext, useRunnerContext } from '../context/runnerContext';
import type { LayoutObject } from '../definition/object';
import { runTapped } from './runTapped';

type Tapped = Pick<LayoutObject, 'actions' | 'link' | 'attributes'>;

interface Props {
  readonly object: Tapped;
  readonly box: ViewStyle;
  /** How far beside the object a touch still counts. */
  readonly hitSlop?: number;
  /** What the object shows. A function gets the style that puts it into the box. */
  readonly children: ReactNode | ((place: ViewStyle) => ReactNode);
}

/** Makes an object that has actions or a link answer to taps; any other is drawn as it is. */
export function ActionWrapper({ children, ...props }: Props) {
  const isButton = isTappable(props.object);
  const content = typeof children === 'function' ? children(isButton ? filling : props.box) : children;
  return isButton ? <TappableObject {...props}>{content}</TappableObject> : content;
}

export const isTappable = ({ actions, link }: Pick<Tapped, 'actions' | 'link'>): boolean =>
  Object.keys(actions).length > 0 || Object.keys(link ?? {}).length > 0;

const filling: ViewStyle = { flexGrow: 1 };

function TappableObject({ object, box, hitSlop = 10, children }: Props & { readonly children: ReactNode }) {
  const context = useRunnerContext();
  return (
    <Tappable
      action={() => answerTap(object, context)}
      accessibleName={object.attributes.accessibleName}
      style={box}
      contentStyle={filling}
      hitSlop={hitSlop}
      spinner={spinner}
    >
      {children}
    </Tappable>
  );
}

const spinner = { place: 'over', color: '#999999' } as const;

/** Follows the link at once, and starts all tap groups together; settles when the last of them has ended. */
async function answerTap({ actions, link }: Tapped, context: RunnerContext): Promise<void> {
  const groups = Object.values(actions).filter(group => group.eventType === 'tap');
  const running = groups.length > 0 && runTapped(groups, context);
  if (link?.target) context.navigate({ ...link, params: context.getBindings() });
  await running;
}
