import { memo, useLayoutEffect, type ReactNode } from 'react';
import { useRunnerContext } from '../context/runnerContext';
import { useLiveValue } from '../context/useBoundValue';
import type { AppDefinition } from '../definition/app';
import type { LayoutObject } from '../definition/object';
import type { ScreenComponent } from '../definition/screen';
import { getPushId, getRowPushId } from '../layout/pushIds';
import { isAbsent } from '../layout/screenDesign';
import type { DrawnInstance } from './drawObject';
import { ErrorBoundary } from './ErrorBoundary';
import { ObjectPlace, PlacedObject } from './PlacedObject';
import { resolveObject } from './resolveObject';
import { getVisibility, isConditional } from './visibility';

interface Props {
  readonly object: LayoutObject;
  /** The screen, or the reusable component, that the object belongs to. */
  readonly component: ScreenComponent;
  /** The list row around the object. */
  readonly rowPushId?: string | undefined;
}

/** Draws one object of a definition, whatever its type, unless it is hidden. */
export const ObjectRenderer = memo(function ObjectRenderer({ object: record, component, rowPushId }: Props) {
  const { getApp, activeDevice } = useRunnerContext();
  const app = getApp();
  const object = resolveObject(record, activeDevice, app.branding);
  if (isAbsent(object, activeDevice)) return null;
  const instance = readInstance(object, component, app, rowPushId);
  return (
    <ErrorBoundary object={object} app={app} place={box => <FailedObject instance={instance} box={box} />}>
      {isConditional(object) ? (
        <ConditionalObject instance={instance} />
      ) : (
        <PlacedObject instance={instance} />
      )}
    </ErrorBoundary>
  );
});

function ConditionalObject({ instance }: { readonly instance: DrawnInstance }) {
  const { object, pushId } = instance;
  const visibility = useLiveValue(getVisibility, object);
  const isThere = visibility !== 'gone';
  useVisibilityReport(pushId, isThere);
  if (!isThere) return null;
  return visibility === 'blank' ? <ObjectPlace instance={instance} /> : <PlacedObject instance={instance} />;
}

/** The object may have been hidden until it failed. */
function FailedObject({ instance, box }: { readonly instance: DrawnInstance; readonly box: ReactNode }) {
  useVisibilityReport(instance.pushId, true);
  return <ObjectPlace instance={instance}>{box}</ObjectPlace>;
}

/** Tells the layout whether the instance takes room. */
function useVisibilityReport(pushId: string, isThere: boolean) {
  const { setVisible } = useRunnerContext();
  useLayoutEffect(() => setVisible(pushId, isThere), [isThere, pushId, setVisible]);
}

function readInstance(
  object: LayoutObject,
  component: ScreenComponent,
  app: AppDefinition,
  rowPushId: string | undefined,
): DrawnInstance {
  const pushId = getPushId(object.id, rowPushId);
  const inside = insideOf(object, component, app);
  return {
    object,
    component,
    pushId,
    inside: inside.objects,
    renderChildren: (children, row) => {
      const around = row ? getRowPushId(pushId, row.record.id) : rowPushId;
      return children.map(child => (
        <ObjectRenderer key={child.id} object={child} component={inside.component} rowPushId={around} />
      ));
    },
  };
}

/** What is drawn inside an object, and whose objects those are. Lists draw their own rows. */
function insideOf(object: LayoutObject, component: ScreenComponent, app: AppDefinition) {
  if (object.type === 'list' || object.type === 'listBody') return { component, objects: [] };
  if (object.type !== 'componentInstance') return { component, objects: object.children ?? [] };
  const reused = app.components[object.attributes.componentId];
  return reused ? { component: reused, objects: reused.layout.body } : { component, objects: [] };
}
