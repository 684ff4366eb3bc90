import { getErrorMessage, isTransient, NOT_COMPLETED, type Reply } from '../../pure/reply';
import * as records from '../../services/records';
import * as sessions from '../../services/sessions';
import { done, failed, type Effect, type EffectCall } from '../effect';
import { createRequestObject } from '../requestBody';
import { welcomeMember } from '../welcomeMember';

/** Makes the member's record, then logs in with the same values. */
export const signup: Effect<'signup'> = async call => {
  const reply = await createMember(call);
  if (reply.ok) {
    await welcomeMember(call);
    return done;
  }
  // A service that can't be reached says nothing of the address.
  const title = isTransient(reply.failure)
    ? getErrorMessage(reply.failure) || NOT_COMPLETED
    : call.options.errorMessage || 'User email already exists';
  void call.device.alerts.show({ title });
  return failed(reply.failure);
};

async function createMember({ options, values, context, dispatch }: EffectCall<'signup'>): Promise<Reply> {
  const { datasourceId } = options;
  const baseURL = context.getBaseURL();
  const object = createRequestObject(values.fields);
  const created = await dispatch(records.createObject(baseURL, { datasourceId, tableId: 'users', object }));
  return created.ok ? dispatch(sessions.authenticate(baseURL, datasourceId, values.fields ?? {})) : created;
}
