import { isRecord } from '../../pure/recordPaths';
import { executeAPICustomAction } from '../../services/customActions';
import { failed, idle, type Effect } from '../effect';
import { getMainDatasourceId } from '../../pure/getMainDatasourceId';

export const custom: Effect<'custom'> = async ({ options, values, context }) => {
  const { customActionId } = options;
  if (!customActionId) return idle;
  const datasourceId = getMainDatasourceId(context.getApp());
  const inputs = isRecord(values.source) ? values.source : {};
  const reply = await executeAPICustomAction(context.getBaseURL(), datasourceId, customActionId, inputs);
  return reply.ok ? { ended: 'done', outputs: { [customActionId]: reply.data } } : failed(reply.failure);
};
