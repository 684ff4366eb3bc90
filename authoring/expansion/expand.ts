import type { LayoutObjectOf } from '../../runner/definition/object';
import { PUSHING, STATUS_BAR, type ScreenComponent } from '../../runner/definition/screen';
import type { Picture } from '../names';
import { describe, type ObjectPosition, type ScreenObject } from '../objects/object';
import type { Screen } from '../screen';
import { writeCondition } from '../values/condition';
import { type Arrangement, arrange, objectsIn } from './arrange';
import { createId } from './createId';
import { ScreenWriter, toPushGraph } from './ScreenWriter';

const WIDTH = 390;
const HEIGHT = 844;
const SPACE = 16;

/** Gives centred content the same space below as above. */
const endSpace = describe({
  type: 'columnSpacer',
  common: { above: 0, height: SPACE },
  write: () => ({ attributes: {} }),
});

/** The screens' ids and the pictures, by the names that screens use for them. */
export interface AppNames {
  readonly screens: Readonly<Record<string, string>>;
  readonly pictures: Readonly<Record<string, Picture>>;
}

/** Writes the record that the runner draws and runs. */
export function expand(screen: Screen, names: AppNames): ScreenComponent {
  const screenNamed = findIn(names.screens, 'screen');
  const id = screenNamed(screen.name.trim());
  const known = { screenId: id, screenNamed, pictureNamed: findIn(names.pictures, 'picture') };

  const { access, centred = false, background = '@background', onVisit } = screen.settings;
  const objects = objectsIn(screen.content());
  const stack = (
    edge: ObjectPosition['pinned'],
    top: number,
    space: number,
    end: readonly ScreenObject[] = [],
  ) =>
    arrange(
      [...objects.filter(({ common }) => common.pinned === edge), ...end],
      { flow: 'down', path: `${id}/${edge}`, width: WIDTH, top, gap: space, padding: space },
      known,
    );
  const above = stack('top', STATUS_BAR, 0);
  const below = stack('bottom', 0, 0);
  const body = centred ? stack(undefined, 0, SPACE, [endSpace]) : stack(undefined, above.bottom, SPACE);
  const height = Math.max(HEIGHT, body.bottom + below.bottom);
  const bars = holdBars(above, stack('between', 0, 0), below, height);

  const screenWriter = new ScreenWriter(known);
  screenWriter.register(body);
  screenWriter.register(bars);
  const { writer, groups } = screenWriter.writerFor(id);

  return {
    id,
    name: screen.name,
    type: 'component',
    layoutVersion: PUSHING,
    width: WIDTH,
    height,
    layout: {
      body: [toLayer(screenWriter, `${id}/body`, body, centred)],
      fixed: bars.boxes.length > 0 ? [toLayer(screenWriter, `${id}/bars`, bars)] : [],
    },
    ...(onVisit && { onVisit: writer.act(onVisit), componentActions: groups }),
    ...(access && { access: writeCondition(access, {}, writer) }),
    objects: screenWriter.objects,
    dataBindings: screenWriter.dataBindings,
    actions: { ...screenWriter.actions, [id]: groups },
    backgroundColor: background,
    statusBarStyle: 'dark',
    keyboardBehavior: 'default',
  };
}

const findIn =
  <T>(table: Readonly<Record<string, T>>, kind: string) =>
  (name: string): T => {
    const found = table[name];
    if (found === undefined) throw new Error(`The app has no ${kind} "${name}".`);
    return found;
  };

function toLayer(
  writer: ScreenWriter,
  path: string,
  content: Arrangement,
  centred = false,
): LayoutObjectOf<'wrapper'> {
  return {
    id: createId(path),
    type: 'wrapper',
    layout: { width: '100%' },
    attributes: { y: 0, width: WIDTH, height: content.bottom },
    responsivity: {
      verticalScaling: 'VARIABLE_HEIGHT',
      verticalPositioning: centred ? 'CENTER' : 'TOP',
      horizontalScaling: 'SCALES_WITH_PARENT',
    },
    children: writer.writeAll(content),
    pushGraph: toPushGraph(content),
    actions: {},
  };
}

/**
 * Bars keep their distance from the edges of the window. What is pinned between them fills the rest. The shadow
 * of a bar at the top falls on what is pinned below it.
 */
function holdBars(above: Arrangement, between: Arrangement, below: Arrangement, height: number): Arrangement {
  const rest = { top: above.bottom, bottom: below.bottom };
  const boxes = [
    ...above.boxes.map((box, index, { length }) => ({
      ...box,
      held: { top: box.top, zIndex: length - index },
    })),
    ...between.boxes.map(box => ({
      ...box,
      top: rest.top,
      height: height - rest.top - rest.bottom,
      held: rest,
    })),
    ...below.boxes.map(box => ({
      ...box,
      top: height - rest.bottom + box.top,
      held: { bottom: rest.bottom - box.top - box.height },
    })),
  ];
  return { boxes, edges: [], bottom: height };
}
