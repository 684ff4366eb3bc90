import { deepGet } from '../../pure/recordPaths';
import type { Failure, Reply } from '../../pure/reply';
import { registerDevice } from '../../services/pushDevices';
import { authenticateExternal } from '../../services/sessions';
import { done, failed, type Effect, type EffectCall } from '../effect';

type ExternalCall = EffectCall<'authenticateExternal' | 'signupExternal'>;

/** For apps whose members have their accounts with another service. */
const enter =
  (mode: 'login' | 'signup'): Effect<'authenticateExternal' | 'signupExternal'> =>
  async call => {
    const reply = await send(mode, call);
    if (reply.ok) {
      void call.dispatch(registerDevice(call.context));
      return done;
    }
    const title = reasonIn(reply.failure) ?? (mode === 'login' ? 'Login Failed' : 'Signup Failed');
    void call.device.alerts.show({ title });
    return failed(reply.failure);
  };

async function send(
  mode: 'login' | 'signup',
  { options, values, context, dispatch }: ExternalCall,
): Promise<Reply> {
  const { id: appId, datasources, externalUsers } = context.getApp();
  const [datasourceId = ''] = Object.keys(datasources);
  const settings = externalUsers?.[mode];
  if (!settings) return { ok: false, failure: { kind: 'fault', message: `No external ${mode} is set up` } };
  const body = {
    inputs: values.inputs ?? {},
    tokenConfig: { authToken: settings.authToken.formattedKey, id: settings.id?.formattedKey },
    customActionId: options.customActionId,
    appId,
  };
  return dispatch(authenticateExternal(context.getBaseURL(), datasourceId, body));
}

function reasonIn(failure: Failure): string | undefined {
  const message = failure.kind === 'refused' ? deepGet(failure.body, ['data', 'message']) : undefined;
  return typeof message === 'string' && message ? message : undefined;
}

export const logInExternally = enter('login');
export const signUpExternally = enter('signup');
