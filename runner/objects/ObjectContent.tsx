import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BaseProps, ObjectBox, RenderChildren } from '../context/baseProps';
import { useRunnerContext } from '../context/RunnerContextLayer';
import { useBoundValue } from '../context/useBoundValue';
import { getObjectBinding } from '../data/bindings/evaluate';
import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import type { DesignNode } from '../layout/screenDesign';
import { ErrorBoundary } from './ErrorBoundary';

/** An object in one of its places: the one on the screen, or that in one row of a list. */
export interface DrawnInstance {
  readonly object: LayoutObject;
  readonly component: ScreenComponent;
  readonly pushId: string;
  readonly inside: readonly LayoutObject[];
  readonly renderChildren: RenderChildren;
}

interface Props {
  readonly instance: DrawnInstance;
  /** Absent when the object stands in the flow. */
  readonly node?: DesignNode;
  /** How much higher than designed the object begins; its children stay where they are. */
  readonly reach?: number;
}

type UnboundProps = Omit<BaseProps, 'bindingData'>;

const filled: ObjectBox = { width: '100%', height: '100%' };
const growing: ObjectBox = { width: '100%' };

/** The object's own component, with what every component receives. */
export function ObjectContent({ instance, node, reach = 0 }: Props) {
  const { inside, ...drawn } = instance;
  const { object, renderChildren } = drawn;
  const { getApp, objectClasses, listItemId } = useRunnerContext();
  const Class = objectClasses[object.type] as ComponentType<BaseProps> | undefined;
  if (!Class) {
    console.warn(`I don't know how to render ${object.type}`);
    return null;
  }

  const app = getApp();
  const children = inside.length > 0 ? renderChildren(inside) : undefined;
  const props: UnboundProps = {
    ...drawn,
    app,
    box: node && node.sizing !== 'content' ? filled : growing,
    listItemId,
    isResponsiveComponent: node !== undefined,
    children: reach > 0 ? <View style={[styles.below, { top: reach }]}>{children}</View> : children,
  };
  return (
    <ErrorBoundary object={object} app={app}>
      {object.dataBinding ? (
        <BoundObject {...props} Class={Class} />
      ) : (
        <Class {...props} bindingData={undefined} />
      )}
    </ErrorBoundary>
  );
}

function BoundObject({ Class, ...props }: UnboundProps & { readonly Class: ComponentType<BaseProps> }) {
  const bindingData = useBoundValue(getObjectBinding, props.object, props.object.id);
  return <Class {...props} bindingData={bindingData} />;
}

const styles = StyleSheet.create({
  below: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
});
