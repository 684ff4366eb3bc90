import type { BindingEvalContext } from '../data/bindings/context';
import { conditionHolds, getConditionValue } from '../data/bindings/conditionHolds';
import { getObjectBinding } from '../data/bindings/evaluate';
import type { StoreState } from '../data/store/state';
import type { Binding, Condition } from '../definition/binding';
import type { LayoutObject } from '../definition/object';

/** An object that isn't shown gives up its space, or leaves it blank. */
type Visibility = 'shown' | 'blank' | 'gone';

/** The definition ties the object's visibility to what the store holds. */
export const isConditional = ({ attributes, dataBinding }: LayoutObject): boolean =>
  isCondition(attributes.visibility) || isCondition(dataBinding);

export function getVisibility(
  state: StoreState,
  object: LayoutObject,
  context: BindingEvalContext,
): Visibility {
  const { visibility } = object.attributes;
  if (isCondition(visibility) && !conditionHolds(state, visibility, context)) return 'gone';

  const binding = object.dataBinding;
  if (!isCondition(binding)) return 'shown';
  const value = getObjectBinding(state, object, context);
  if (value !== undefined && getConditionValue(state, value, binding, context)) return 'shown';
  return binding.options?.affectLayout ? 'gone' : 'blank';
}

const isCondition = (binding: Binding | null | undefined): binding is Condition =>
  binding?.bindingType === 'visibility' && Boolean(binding.source);
