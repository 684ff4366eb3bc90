import type { ActionGroup, ActionType } from '../../definition/action';

type Actions = Pick<ActionGroup, 'actions'>;

/** Whether the group may lead to another screen. */
export const hasLink = ({ actions }: Actions): boolean =>
  actions.some(({ actionType }) => actionType === 'navigate');

const dataActions: ReadonlySet<ActionType> = new Set([
  'createObject',
  'updateObject',
  'deleteObject',
  'createAssociation',
  'deleteAssociation',
  'authenticate',
  'logout',
  'signup',
  'setInputValue',
  'custom',
]);

/** Whether the group may change what a screen shows. */
export const hasDataAction = ({ actions }: Actions): boolean =>
  actions.some(({ actionType }) => dataActions.has(actionType));
