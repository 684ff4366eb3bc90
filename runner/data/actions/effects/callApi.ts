import { callEndpoint } from '../../services/apiEndpoints';
import { outcomeOf, type Effect } from '../effect';

export const callApi: Effect<'callApi'> = async ({ options, values, context }) => {
  const { datasourceId, endpoint } = options;
  return outcomeOf(await callEndpoint(context.getApp(), datasourceId, endpoint, values.params));
};
