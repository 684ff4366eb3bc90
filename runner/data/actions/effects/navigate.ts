import { addRelatedBindings } from '../../bindings/relatedBindings';
import { done, type Effect } from '../effect';

/** The next screen hears of the records around the tapped object and of those that the list has made. */
export const navigate: Effect<'navigate'> = ({ options, values, context, state }) => {
  const { target, transition = null } = options;
  const { createdObjects } = context;
  const params = {
    ...values.params,
    ...addRelatedBindings(createdObjects, state, context.getApp()),
    ...context.getBindings(),
    ...createdObjects,
  };
  context.navigate({ target, transition, params });
  return done;
};
