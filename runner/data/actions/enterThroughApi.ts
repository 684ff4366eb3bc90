import { deepGet } from '../pure/recordPaths';
import { callEndpoint } from '../services/apiEndpoints';
import { setAuthToken } from '../store/auth';
import { done, failed, type Effect } from './effect';

/** For datasources whose own service keeps the accounts. */
export const enterThroughApi =
  (mode: 'login' | 'signup'): Effect<'authenticateApi' | 'signupApi'> =>
  async ({ options: { datasourceId }, values, context, dispatch, device }) => {
    const datasource = context.getApp().datasources[datasourceId];
    const settings = datasource?.type === 'api' ? datasource.auth?.[mode] : undefined;
    if (!settings) return failed({ kind: 'fault', message: 'Auth not setup' });
    const reply = await callEndpoint(context.getApp(), datasourceId, settings.endpoint, values.params);
    if (!reply.ok) {
      void device.alerts.show(refusals[mode]);
      return failed(reply.failure);
    }
    const token = deepGet(reply.data, [settings.tokenSource.fieldId]);
    if (typeof token === 'string' && token) dispatch(setAuthToken(datasourceId, token));
    return done;
  };

const refusals = {
  login: {
    title: 'Invalid Credentials',
    message: 'Please double-check the information you provided and try again.',
    button: 'Try Again',
  },
  signup: {
    title: 'Error Signup Up',
    message: 'You may already have an account with the email address',
    button: 'Try Again',
  },
};
