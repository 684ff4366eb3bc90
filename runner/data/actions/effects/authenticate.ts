import { getErrorMessage, isTransient, NOT_COMPLETED } from '../../pure/reply';
import * as sessions from '../../services/sessions';
import { done, failed, type Effect } from '../effect';
import { welcomeMember } from '../welcomeMember';

export const authenticate: Effect<'authenticate'> = async call => {
  const { authType, datasourceId, errorMessage } = call.options;
  const { password } = call.values;
  const credentials = { ...(authType && { [authType]: call.values[authType] }), password };
  const reply = await call.dispatch(
    sessions.authenticate(call.context.getBaseURL(), datasourceId, credentials),
  );
  if (reply.ok) {
    await welcomeMember(call);
    return done;
  }
  const words = getErrorMessage(reply.failure);
  // A service that can't be reached says nothing of the password.
  const reason = isTransient(reply.failure) ? words || NOT_COMPLETED : errorMessage || words;
  void call.device.alerts.show(reason ? { title: reason } : doubleCheck(authType));
  return failed(reply.failure);
};

const doubleCheck = (authType: string | undefined) => ({
  title: `Invalid ${authType === 'email' ? 'Email' : 'Username'} or Password`,
  message: 'Please double-check the information you provided and try again.',
});
