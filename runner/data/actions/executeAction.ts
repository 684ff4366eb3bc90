import type { ActionGroup } from '../../definition/action';
import type { ActionValues } from '../bindings/actionValues';
import { searchForSource } from '../bindings/findSources';
import { NOT_COMPLETED } from '../pure/reply';
import { logEvent } from '../services/analytics';
import { setCurrentLocation } from '../services/deviceLocation';
import { getRawValue, resetValue } from '../store/formInputs';
import { showToast } from '../store/toasts';
import { getTraits } from './actionTraits';
import type { ActionContext, ActionRunResult } from './context';
import { reserveWindow } from './reserveWindow';
import { runAction } from './runAction';
import { isOver, startRun, type ActionRun } from './startRun';

export type ReadyValues = Readonly<Record<string, ActionValues>>;

/**
 * Runs the actions of a group strictly one after another, until one fails. Values that a form has worked
 * out itself come ready, by action id. Never rejects.
 */
export async function executeAction(
  { actions }: Pick<ActionGroup, 'actions'>,
  context: ActionContext,
  readyValues: ReadyValues = {},
): Promise<ActionRunResult> {
  const run = startRun(actions, context);
  const giveUpWindow = reserveWindow(run);
  const completed = await runAll(run, readyValues).catch((error: unknown) => {
    console.warn('An action could not run:', error);
    return false;
  });
  giveUpWindow();
  if (!completed) await takeBack(run);
  for (const [key, used] of run.usedInputs) {
    // What was typed while the list ran stays.
    if (getRawValue(context.getStore().getState(), key) === used) run.dispatch(resetValue(key));
  }
  return { completed };
}

async function runAll(run: ActionRun, readyValues: ReadyValues): Promise<boolean> {
  if (!(await readPosition(run))) return false;
  for (const action of run.actions) {
    const { allOrNothing = false } = action.options;
    if (!allOrNothing) run.undo.length = 0;
    const outcome = await runAction(action, run, readyValues[action.id]);
    if (isOver(run)) return false;
    if (allOrNothing && 'undo' in outcome) run.undo.push(...outcome.undo);
    switch (outcome.ended) {
      case 'skipped':
        continue;
      case 'stopped':
        return true;
      case 'unready':
        run.dispatch(showToast(NOT_COMPLETED));
        return false;
      case 'failed':
        console.warn('An action failed:', action.actionType, outcome.failure);
        return false;
      case 'done':
        Object.assign(run.createdObjects, outcome.created);
        Object.assign(run.outputs, outcome.outputs);
        break;
      case 'idle':
    }
    run.dispatch(logEvent(getTraits(action).event, action, run.context));
  }
  return true;
}

/** Actions that use the device's position get a fresh one. Says whether they can run. */
async function readPosition({ actions, context, dispatch }: ActionRun): Promise<boolean> {
  if (!searchForSource(actions, 'deviceLocation')) return true;
  return (await dispatch(setCurrentLocation(context.getBaseURL(), context.getApp().id, false))).ok;
}

/** Of actions that were to happen all or nothing, nothing is left. */
async function takeBack(run: ActionRun): Promise<void> {
  for (const undo of run.undo.reverse()) if (!isOver(run)) await undo();
}
