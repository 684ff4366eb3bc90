import { reducerOf } from './reducerOf';
import type { PushTreeMapState, ScreenPushTree, StoreState } from './state';

const SET_SCREEN_PUSH_TREE = 'SET_SCREEN_PUSH_TREE';

/** Stores where a screen's objects stand; null forgets the screen. */
export const setScreenPushTree = (screenKey: string, tree: ScreenPushTree | null) => ({
  type: SET_SCREEN_PUSH_TREE,
  screenKey,
  tree,
});

export const pushTreeMap = reducerOf<PushTreeMapState>(
  {},
  {
    [SET_SCREEN_PUSH_TREE]: (state, { screenKey, tree }: ReturnType<typeof setScreenPushTree>) => {
      const { [screenKey]: _, ...others } = state;
      return tree ? { ...others, [screenKey]: tree } : others;
    },
  },
);

const noTree: ScreenPushTree = { dataMap: {}, nodes: {} };

export const getScreenPushTree = ({ pushTreeMap }: StoreState, screenKey: string): ScreenPushTree =>
  pushTreeMap[screenKey] ?? noTree;
