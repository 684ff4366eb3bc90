import type { ActionGroup } from '../../definition/action';
import { getTraits } from './actionTraits';

type Actions = Pick<ActionGroup, 'actions'>;

/** Whether the group may lead to another screen. */
export const hasLink = ({ actions }: Actions): boolean =>
  actions.some(({ actionType }) => actionType === 'navigate');

/** Whether the group may change what a screen shows. */
export const hasDataAction = ({ actions }: Actions): boolean =>
  actions.some(action => getTraits(action).changesData);
