import type { ActionItem, ActionType } from '../../definition/action';
import { getInputs, getSingleActionDependencies, type ActionValues } from '../bindings/actionValues';
import { evaluateCondition } from '../bindings/conditions';
import { startEvaluation } from '../bindings/evaluate';
import { getOwnCondition } from '../bindings/ownRecord';
import { deepGet, type PlainRecord } from '../pure/recordPaths';
import { DEBOUNCE_TIME, sleep } from '../pure/schedule';
import { getRawValue } from '../store/formInputs';
import { getBoundInputs, getPlainValues, isIncomplete } from './actionEntries';
import { getTraits } from './actionTraits';
import { idle, skipped, stopped, unready, type EffectCall, type Outcome } from './effect';
import { effectTable } from './effectTable';
import { getReadyState } from './getReadyState';
import { getRecordRef } from './getRecordRef';
import { refuseIfBlocked } from './refuseIfBlocked';
import { getSession, isOver, type ActionRun } from './startRun';
import { uploadArguments } from './uploadArguments';

/** Runs one action of a list, if it is to run at all. */
export async function runAction(action: ActionItem, run: ActionRun, ready?: ActionValues): Promise<Outcome> {
  const { actionType, options } = action;
  if (!Object.hasOwn(effectTable, actionType)) {
    console.error(`I don't know how to "${actionType as string}"`);
    return idle;
  }
  const { context, dispatch, device } = run;
  const typedInputs = ready ? [] : getInputs(action, context);
  if (typedInputs.length > 0 && !(await keepsInputs(typedInputs, run))) return stopped;

  const state = await getReadyState(action, run);
  if (!state) return unready;
  const evaluated = ready ?? getSingleActionDependencies(state, action, context)[0];
  const values = getPlainValues(evaluated);
  if (!shouldRun(action, values, run)) return skipped;
  if (actionType === 'navigate') {
    if (run.hasNavigated) return skipped;
    run.hasNavigated = true;
  }
  const record = getRecordRef(action, values);
  if (record === undefined) return skipped;
  // A visitor has no record to change, so nothing is sent, and missing values don't matter.
  const hasNoRecord = actionType === 'updateObject' && record === null;
  if (isIncomplete(evaluated) && !hasNoRecord) return unready;
  if (refuseIfBlocked(action, state, run)) return skipped;
  const storedValues = await uploadArguments(action, values, run);
  if (!storedValues) return unready;
  if (isOver(run)) return stopped;

  const { allOrNothing = false } = options;
  const question = options.conditional?.id ?? '';
  const isAsked = !run.confirmed.has(question);
  const condition = isAsked ? getOwnCondition(action, startEvaluation(state, context, true)) : '';
  const work = { options, values: storedValues, record, condition, allOrNothing };
  const outcome = await runEffect(actionType, { ...work, context, state, dispatch, device });
  if (condition && outcome.ended === 'done') run.confirmed.add(question);
  const { changesSession, clearsInputs } = getTraits(action);
  if (changesSession) run.session = getSession(context);
  if (outcome.ended === 'done' && clearsInputs) {
    for (const key of [...typedInputs, ...getBoundInputs(evaluated, context)]) {
      const isUsedUp = clearsInputs === 'all' || state.formInputs.secrets[key];
      if (isUsedUp) run.usedInputs.set(key, getRawValue(state, key));
    }
  }
  return outcome;
}

/**
 * Lets the last letters arrive. False: the page was left meanwhile and took what was typed with it. Written now, it
 * would wipe what is stored.
 */
async function keepsInputs(inputs: readonly string[], { context }: ActionRun): Promise<boolean> {
  const isTyped = (key: string) => getRawValue(context.getStore().getState(), key) !== undefined;
  const typed = inputs.filter(isTyped);
  await sleep(DEBOUNCE_TIME);
  return typed.every(isTyped);
}

/** Actions with the same condition obey the answer that the first of them got. */
function shouldRun({ options: { conditional } }: ActionItem, values: PlainRecord, run: ActionRun): boolean {
  if (!conditional) return true;
  const { id, comparator, source } = conditional;
  const answer =
    run.answers.get(id) ??
    evaluateCondition(values.conditional, comparator, source.dataType, values.conditionalComparison, {
      radius: deepGet(values, ['comparatorOptions', 'radius']),
      unit: deepGet(values, ['comparatorOptions', 'unit']),
    });
  run.answers.set(id, answer);
  return answer;
}

const runEffect = <T extends ActionType>(type: T, call: EffectCall<T>) => effectTable[type](call);
