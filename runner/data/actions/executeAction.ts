import type { ActionGroup, ActionItem, ActionType } from '../../definition/action';
import { getInputs, getSingleActionDependencies, type ActionValues } from '../bindings/actionValues';
import { evaluateCondition } from '../bindings/conditions';
import { searchForSource } from '../bindings/findSources';
import { deepGet, type PlainRecord } from '../pure/recordPaths';
import { NOT_COMPLETED } from '../pure/reply';
import { DEBOUNCE_TIME, sleep } from '../pure/timing';
import { logEvent } from '../services/analytics';
import { setCurrentLocation } from '../services/deviceLocation';
import { getRawValue, resetValue } from '../store/formInputs';
import { showToast } from '../store/toasts';
import { getBoundInputs, getPlainValues, isIncomplete } from './actionEntries';
import type { ActionContext, ActionRunResult } from './context';
import { idle, skipped, unready, type EffectCall, type Outcome } from './effect';
import { effectTable } from './effectTable';
import { getRecordRef } from './getRecordRef';
import { getReadyState } from './getReadyState';
import { refuseIfBlocked } from './refuseIfBlocked';
import { startRun, type ActionRun } from './startRun';
import { uploadArguments } from './uploadArguments';

type Actions = ActionGroup['actions'];
type ReadyValues = Readonly<Record<string, ActionValues>>;

/**
 * Runs the actions of a group strictly one after another, until one fails. Values that a form has worked
 * out itself come ready, by action id. Never rejects.
 */
export async function executeAction(
  { actions }: Pick<ActionGroup, 'actions'>,
  context: ActionContext,
  readyValues: ReadyValues = {},
): Promise<ActionRunResult> {
  const run = startRun(context);
  const completed = await runAll(actions, run, readyValues).catch((error: unknown) => {
    console.warn('An action could not run:', error);
    return false;
  });
  for (const [key, used] of run.usedInputs) {
    // What was typed while the list ran stays.
    if (getRawValue(context.getStore().getState(), key) === used) run.dispatch(resetValue(key));
  }
  return { completed };
}

async function runAll(actions: Actions, run: ActionRun, readyValues: ReadyValues): Promise<boolean> {
  if (!(await readPosition(actions, run))) return false;
  for (const action of actions) {
    const outcome = await runAction(action, run, readyValues[action.id]);
    switch (outcome.ended) {
      case 'skipped':
        continue;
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
    run.dispatch(logEvent(action, run.context));
  }
  return true;
}

/** Actions that use the device's position get a fresh one. Says whether they can run. */
async function readPosition(actions: Actions, { context, dispatch }: ActionRun): Promise<boolean> {
  if (!searchForSource(actions, 'deviceLocation')) return true;
  return (await dispatch(setCurrentLocation(context.getBaseURL(), context.getApp().id, false))).ok;
}

/** The inputs that these read are cleared afterwards. */
const clearsInputs: ReadonlySet<ActionType> = new Set(['createObject', 'signup', 'authenticate']);

/** The service may forbid these. */
const leavesScreen: ReadonlySet<ActionType> = new Set(['navigate', 'externalLink']);

async function runAction(action: ActionItem, run: ActionRun, ready?: ActionValues): Promise<Outcome> {
  const { actionType, options } = action;
  if (!Object.hasOwn(effectTable, actionType)) {
    console.error(`I don't know how to "${actionType as string}"`);
    return idle;
  }
  const { context, dispatch, device } = run;
  const typedInputs = ready ? [] : getInputs(action, context);
  await sleep(typedInputs.length ? DEBOUNCE_TIME : 0);

  const state = await getReadyState(action, context);
  if (!state) return unready;
  const evaluated = ready ?? getSingleActionDependencies(state, action, context)[0];
  const values = getPlainValues(evaluated);
  if (!shouldRun(action, values)) return skipped;
  if (actionType === 'navigate') {
    if (run.hasNavigated) return skipped;
    run.hasNavigated = true;
  }
  const record = getRecordRef(action, values);
  if (record === undefined) return skipped;
  // A visitor has no record to change, so nothing is sent, and missing values don't matter.
  const hasNoRecord = actionType === 'updateObject' && record === null;
  if (isIncomplete(evaluated) && !hasNoRecord) return unready;
  if (leavesScreen.has(actionType) && refuseIfBlocked(state, run)) return skipped;
  const storedValues = await uploadArguments(action, values, run);
  if (!storedValues) return unready;

  const call = { options, values: storedValues, record, context, state, dispatch, device };
  const outcome = await runEffect(actionType, call);
  if (outcome.ended === 'done' && clearsInputs.has(actionType)) {
    for (const key of [...typedInputs, ...getBoundInputs(evaluated, context)]) {
      run.usedInputs.set(key, getRawValue(state, key));
    }
  }
  return outcome;
}

function shouldRun({ options: { conditional } }: ActionItem, values: PlainRecord): boolean {
  if (!conditional) return true;
  const { comparator, source } = conditional;
  return evaluateCondition(values.conditional, comparator, source.dataType, values.conditionalComparison, {
    radius: deepGet(values, ['comparatorOptions', 'radius']),
    unit: deepGet(values, ['comparatorOptions', 'unit']),
  });
}

const runEffect = <T extends ActionType>(type: T, call: EffectCall<T>) => effectTable[type](call);
