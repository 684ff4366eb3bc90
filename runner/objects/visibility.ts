import type { BindingEvalContext } from '../data/bindings/context';
import { conditionHolds, getConditionValue } from '../data/bindings/conditionHolds';
import { getObjectBinding } from '../data/bindings/evaluate';
import type { Report, Reports } from '../definition/drawnBox';
import type { DesignNode, ScreenDesign } from '../layout/screenDesign';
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

/** Which instances won't be shown once the screen is drawn: the layout is right from the beginning then. */
export function foresee(design: ScreenDesign, state: StoreState, context: BindingEvalContext): Reports {
  const reports: Record<string, Report> = {};
  for (const node of design.nodes.values()) {
    const { object } = node;
    if (!isConditional(object) || isInRow(node)) continue;
    try {
      const visibility = getVisibility(state, object, { ...context, objectId: object.id });
      if (visibility === 'gone') reports[object.id] = { visible: false };
    } catch {
      // A box will stand in its place, and tell.
    }
  }
  return reports;
}

const isInRow = ({ parent }: DesignNode): boolean =>
  parent !== null && (parent.sizing === 'rows' || isInRow(parent));
