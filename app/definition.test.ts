import type { LayoutObject } from '../runner/definition/object';
import { definition } from './definition';
import { datasourceId, datasources } from './schema';
import { administratorScreens } from './screens/administratorScreens';
import { screenIds } from './screens/screenIds';

type Node = Readonly<Record<string, unknown>>;

const screens = Object.values(definition.components);
const byName = screens.map(screen => [screen.name.trim(), screen] as const);

/** Every record inside another one, however deep. */
function nodesIn(value: unknown): Node[] {
  if (typeof value !== 'object' || value === null) return [];
  const inner = Object.values(value).flatMap(nodesIn);
  return Array.isArray(value) ? inner : [value as Node, ...inner];
}

const objectsIn = (objects: readonly LayoutObject[]): LayoutObject[] =>
  objects.flatMap(object => [object, ...objectsIn(object.children ?? [])]);

const follow = (path: readonly string[], from: unknown) =>
  path.reduce<unknown>((node, key) => (node as Node)[key], from);

test.each(byName)('%s leads only to screens that exist', (_, screen) => {
  const ids = new Set<unknown>([...Object.values(screenIds), 'navigation.back', undefined]);
  const targets = nodesIn(screen).flatMap(({ target, screenId }) => [target, screenId]);
  expect(targets.filter(target => !ids.has(target))).toEqual([]);
});

test.each(byName)('%s names only fields of its tables', (_, screen) => {
  const { tables } = datasources[datasourceId]!;
  const everyRecordHas = ['id', 'created_at', 'updated_at'];
  const isMissing = (tableId: unknown, fieldId: unknown) =>
    typeof fieldId === 'string' &&
    !everyRecordHas.includes(fieldId) &&
    !tables[tableId as string]?.fields[fieldId];

  const wrong = nodesIn(screen).filter(({ type, fieldId, source, tableId, sort, options }) => {
    if (type === 'field') return isMissing((source as Node)['tableId'], fieldId);
    if (type !== 'data' && !String(type).endsWith('Relation')) return false;
    const filter = ((options as Node | undefined)?.['filter'] ?? []) as readonly (readonly Node[])[];
    const listed = [sort as Node | undefined, ...filter.flat()].map(part => part?.['fieldId']);
    return (
      listed.some(id => isMissing(tableId, id)) ||
      isMissing((source as Node | undefined)?.['tableId'], fieldId)
    );
  });
  expect(wrong).toEqual([]);
});

test.each(byName)(
  '%s gives kit components what their manifests name, and finds their actions',
  (_, screen) => {
    for (const object of objectsIn([...screen.layout.body, ...screen.layout.fixed])) {
      if (object.type !== 'libraryComponent') continue;
      const { libraryName, componentName } = object.attributes;
      const { props, childComponents = [] } =
        definition.libraryComponentManifests[libraryName]![componentName]!;
      for (const path of object.actionRefs ?? []) {
        const [, first, second] = path.split('.');
        const members = second ? childComponents.find(({ name }) => name === first)?.props : props;
        expect(members).toContainEqual(expect.objectContaining({ name: second ?? first, type: 'action' }));
        expect(object.actions).toHaveProperty(
          (follow(path.split('.'), object) as Node)['actionId'] as string,
        );
      }
      expect(screen.actions[object.id]).toBe(object.actions);
    }
  },
);

test.each(byName)('%s gives every object its own id, and a name to all that can be tapped', (_, screen) => {
  const objects = objectsIn([...screen.layout.body, ...screen.layout.fixed]);
  expect(new Set(objects.map(({ id }) => id)).size).toBe(objects.length);

  const naming = ['text', 'label', 'bbTitle', 'accessibleName'];
  const isSilent = (node: unknown) => !nodesIn(node).some(part => naming.some(name => part[name]));
  const tapped = objects.flatMap(object =>
    object.actionRefs
      ? object.actionRefs.map(path => follow(path.split('.').slice(0, -1), object))
      : Object.keys(object.actions).length > 0
        ? [object]
        : [],
  );
  expect(tapped.filter(isSilent)).toEqual([]);
});

test('only administrators get to the administrators\u2019 screens', () => {
  const guarded = byName.filter(([, { access }]) => access).map(([name]) => name);
  expect(guarded).toEqual(
    byName.map(([name]) => name).filter(name => administratorScreens.includes(name as never)),
  );
});
