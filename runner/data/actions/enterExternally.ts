import { deepGet } from '../pure/recordPaths';
import type { Failure, Reply } from '../pure/reply';
import { authenticateExternal } from '../services/sessions';
import { done, failed, type Effect, type EffectCall } from './effect';
import { getMainDatasourceId } from '../pure/getMainDatasourceId';
import { welcomeMember } from './welcomeMember';

type ExternalCall = EffectCall<'authenticateExternal' | 'signupExternal'>;

/** For apps whose members have their accounts with another service. */
export const enterExternally =
  (mode: 'login' | 'signup'): Effect<'authenticateExternal' | 'signupExternal'> =>
  async call => {
    const reply = await send(mode, call);
    if (reply.ok) {
      await welcomeMember(call);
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
  const app = context.getApp();
  const settings = app.externalUsers?.[mode];
  if (!settings) return { ok: false, failure: { kind: 'fault', message: `No external ${mode} is set up` } };
  const body = {
    inputs: values.inputs ?? {},
    tokenConfig: { authToken: settings.authToken.formattedKey, id: settings.id?.formattedKey },
    customActionId: options.customActionId,
    appId: app.id,
  };
  return dispatch(authenticateExternal(context.getBaseURL(), getMainDatasourceId(app), body));
}

function reasonIn(failure: Failure): string | undefined {
  const message = failure.kind === 'refused' ? deepGet(failure.body, ['data', 'message']) : undefined;
  return typeof message === 'string' && message ? message : undefined;
}
