import type { ActionValue, ActionValues } from '../bindings/actionValues';
import type { BindingScope } from '../bindings/context';
import { getInputKey } from '../bindings/inputKeys';
import type { PlainRecord } from '../pure/recordPaths';

const isEntry = (member: ActionValue | ActionValues): member is ActionValue => 'value' in member;

/** The options of an action with their values alone. */
export const getPlainValues = (values: ActionValues): PlainRecord =>
  Object.fromEntries(
    Object.entries(values).map(([name, member]) => [
      name,
      member && (isEntry(member) ? member.value : getPlainValues(member)),
    ]),
  );

const getEntries = (values: ActionValues): readonly ActionValue[] =>
  Object.values(values).flatMap(member => {
    if (!member) return [];
    return isEntry(member) ? member : getEntries(member);
  });

/** Whether a value that the action would use isn't known. What its condition compares doesn't count. */
export const isIncomplete = ({ conditional, conditionalComparison, ...used }: ActionValues): boolean =>
  getEntries(used).some(({ isUnknown }) => isUnknown);

/** The keys of the inputs that the values were read from. */
export const getBoundInputs = (values: ActionValues, scope: BindingScope): readonly string[] =>
  getEntries(values).flatMap(({ inputId }) =>
    inputId === undefined ? [] : getInputKey({ objectId: inputId }, scope),
  );
