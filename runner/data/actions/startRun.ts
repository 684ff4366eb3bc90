import type { RecordId } from '../../definition/record';
import { deepGet } from '../pure/recordPaths';
import type { DataDevice, Dispatch } from '../store/dispatch';
import type { ActionContext, ActionRunContext } from './context';

/** What one run of a list keeps from action to action. */
export interface ActionRun {
  readonly context: ActionRunContext;
  readonly dispatch: Dispatch;
  readonly device: DataDevice;
  readonly createdObjects: Record<string, RecordId>;
  /** By custom action. */
  readonly outputs: Record<string, unknown>;
  /** The inputs to clear at the end, each with the value that was read from it. */
  readonly usedInputs: Map<string, unknown>;
  hasNavigated: boolean;
}

export function startRun(context: ActionContext): ActionRun {
  const { dispatch } = context.getStore();
  const createdObjects: ActionRun['createdObjects'] = {};
  const outputs: ActionRun['outputs'] = {};
  return {
    context: {
      ...context,
      createdObjects,
      getCreatedObject: (datasourceId, tableId) => createdObjects[`${datasourceId}.${tableId}`],
      getCustomActionOutput: (customActionId, path) => deepGet(outputs[customActionId], path.split('.')),
    },
    dispatch,
    device: dispatch((_dispatch, _getState, device) => device),
    createdObjects,
    outputs,
    usedInputs: new Map(),
    hasNavigated: false,
  };
}
