import { shallowEqual } from '../pure/hash';
import { reducerOf } from './reducerOf';
import type { PushTreeMapState, PushTreeNode, ScreenPushTree, StoreState } from './state';

const SET_SCREEN_PUSH_TREE = 'SET_SCREEN_PUSH_TREE';

/** Stores where a screen's objects stand; null forgets the screen. */
export const setScreenPushTree = (screenKey: string, tree: ScreenPushTree | null) => ({
  type: SET_SCREEN_PUSH_TREE,
  screenKey,
  tree,
});

/** Nodes that stand where they stood keep their identity, so that only what moved is drawn again. */
function keepUnmoved(before: ScreenPushTree | undefined, tree: ScreenPushTree): ScreenPushTree {
  if (!before) return tree;
  const nodes = Object.entries(tree.nodes).map(([pushId, node]) => {
    const old = before.nodes[pushId];
    return [pushId, old && shallowEqual(old, node) ? old : node] as const;
  });
  return { ...tree, nodes: Object.fromEntries(nodes) };
}

export const pushTreeMap = reducerOf<PushTreeMapState>(
  {},
  {
    [SET_SCREEN_PUSH_TREE]: (state, { screenKey, tree }: ReturnType<typeof setScreenPushTree>) => {
      const { [screenKey]: before, ...others } = state;
      return tree ? { ...others, [screenKey]: keepUnmoved(before, tree) } : others;
    },
  },
);

const noTree: ScreenPushTree = { dataMap: {}, nodes: {} };

export const getScreenPushTree = ({ pushTreeMap }: StoreState, screenKey: string): ScreenPushTree =>
  pushTreeMap[screenKey] ?? noTree;

export const getNode = (state: StoreState, screenKey: string, pushId: string): PushTreeNode | undefined =>
  getScreenPushTree(state, screenKey).nodes[pushId];
