import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BaseProps, RenderChildren } from '../context/baseProps';
import type { RunnerContext } from '../context/runnerContext';
import { useBoundValue } from '../context/useBoundValue';
import { getObjectBinding } from '../data/bindings/evaluate';
import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';

/** An object in one of its places: the one on the screen, or that in one row of a list. */
export interface DrawnInstance {
  readonly object: LayoutObject;
  readonly component: ScreenComponent;
  readonly pushId: string;
  readonly inside: readonly LayoutObject[];
  readonly renderChildren: RenderChildren;
}

type UnboundProps = Omit<BaseProps, 'bindingData'>;

interface Drawing extends Pick<BaseProps, 'box' | 'isResponsiveComponent'> {
  /** How much higher than designed the object begins, while its children stay where they are. */
  readonly reach: number;
}

/** The object's own component, with what every component receives. */
export function drawObject(
  { inside, ...instance }: DrawnInstance,
  runner: RunnerContext,
  { reach, ...drawing }: Drawing,
): ReactNode {
  const { object, renderChildren } = instance;
  const Class = runner.objectClasses[object.type] as ComponentType<BaseProps> | undefined;
  if (!Class) {
    console.warn(`I don't know how to render ${object.type}`);
    return null;
  }

  const children = inside.length > 0 ? renderChildren(inside) : undefined;
  const props: UnboundProps = {
    ...instance,
    ...drawing,
    app: runner.getApp(),
    children: reach > 0 ? <View style={[styles.below, { top: reach }]}>{children}</View> : children,
  };
  if (object.dataBinding) return <BoundObject {...props} Class={Class} />;
  return <Class {...props} bindingData={undefined} />;
}

function BoundObject({ Class, ...props }: UnboundProps & { readonly Class: ComponentType<BaseProps> }) {
  const bindingData = useBoundValue(getObjectBinding, props.object);
  return <Class {...props} bindingData={bindingData} />;
}

const styles = StyleSheet.create({
  below: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
});
