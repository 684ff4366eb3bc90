import type { RecordId } from '../../../definition/record';
import { toText } from '../../bindings/conditions';
import { sendNotification } from '../../services/pushDevices';
import { done, idle, type Effect, type EffectCall } from '../effect';

export const pushNotification: Effect<'pushNotification'> = ({ options, values, context }) => {
  const { title, body, audience } = values;
  if (!Array.isArray(audience) || !audience.length) return idle;
  const { target, ...app } = getScreen(options.screenId, context);
  const params = {
    ...context.getParams(),
    ...context.getBindings(),
    ...context.createdObjects,
    ...values.params,
  };
  void sendNotification(context, {
    ...app,
    audience: audience as readonly RecordId[],
    titleText: toText(title),
    bodyText: toText(body),
    payload: { route: { target, params } },
  });
  return done;
};

type PushCall = EffectCall<'pushNotification'>;

/** The screen that the message opens, and the app that has it: this one or one that belongs to it. */
function getScreen(screen: PushCall['options']['screenId'], { getApp }: PushCall['context']) {
  const { id, name, associatedApps = [] } = getApp();
  if (typeof screen === 'string') return { target: screen, appId: id, appName: name };
  const { appId, screenId } = screen;
  return {
    target: screenId,
    appId,
    appName: associatedApps.find(app => app.id === appId)?.name ?? name,
  };
}
