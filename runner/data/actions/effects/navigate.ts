import { addRelatedBindings } from '../../bindings/relatedBindings';
import { done, type Effect } from '../effect';

/**
 * Opens a screen and sends it, as route parameters, the record of the tapped row and of those around it, and
 * what earlier actions of the same tap have created.
 */
export const navigate: Effect<'navigate'> = ({ options, values, context, state }) => {
  const { target, transition = null, with: handedOver } = options;
  const { createdObjects } = context;
  const params = {
    ...values.params,
    ...addRelatedBindings(createdObjects, state, context.getApp()),
    ...context.getBindings(),
    ...createdObjects,
    ...(handedOver && { [`${handedOver.datasourceId}.${handedOver.tableId}`]: values.with }),
  };
  context.navigate({ target, transition, params });
  return done;
};
