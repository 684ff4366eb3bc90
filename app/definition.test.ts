import type { LayoutObject, LayoutObjectOf } from '../runner/definition/object';
import { definition } from './definition';
import { datasourceId, datasources } from './schema';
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

/** The props that a kit component declares beside the one at the path, with the names they have there. */
function propsBeside(path: string, { attributes }: LayoutObjectOf<'libraryComponent'>) {
  const { props, childComponents = [] } =
    definition.libraryComponentManifests[attributes.libraryName]![attributes.componentName]!;
  const [, first, second] = path.split('.');
  return second ? childComponents.find(({ name }) => name === first)!.props : props;
}

const targetsIn = (screen: unknown) => nodesIn(screen).flatMap(({ target, screenId }) => [target, screenId]);

test.each(byName)('%s leads only to screens that exist', (_, screen) => {
  const ids = new Set<unknown>([...Object.values(screenIds), 'navigation.back', undefined]);
  expect(targetsIn(screen).filter(target => !ids.has(target))).toEqual([]);
});

test('taps lead to all screens but these, which open only by their address', () => {
  const reached = new Set<unknown>([definition.launchComponentId, definition.authComponentId]);
  // What is added on the way has its turn, too.
  for (const id of reached) {
    for (const target of targetsIn(definition.components[id as string])) reached.add(target);
  }
  expect(screens.filter(({ id }) => !reached.has(id)).map(({ name }) => name.trim())).toEqual([
    '15',
    '17',
    'イントロ1-1',
    'イントロ1-2',
    'イントロ1-3',
    'アップデート通知',
    'QR',
    '認証コード設定',
    'スタンプ特典ゲット',
    'お知らせ一覧',
    '予約',
    'プロフィール設定',
    '対象クーポンが選択されていません。',
  ]);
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
      for (const path of object.actionRefs ?? []) {
        const action = { name: path.split('.').at(-1), type: 'action' };
        expect(propsBeside(path, object)).toContainEqual(expect.objectContaining(action));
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
  // A component that declares no name beside an action, such as a scanner, calls it without a tap.
  const tapped = objects.flatMap((object): readonly unknown[] => {
    if (object.type !== 'libraryComponent') return Object.keys(object.actions).length > 0 ? [object] : [];
    return (object.actionRefs ?? [])
      .filter(path => propsBeside(path, object).some(({ name }) => naming.includes(name)))
      .map(path => follow(path.split('.').slice(0, -1), object));
  });
  expect(tapped.filter(isSilent)).toEqual([]);
});
