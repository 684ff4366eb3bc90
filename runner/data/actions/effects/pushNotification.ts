import type { RecordId } from '../../../definition/record';
import { toText } from '../../bindings/conditions';
import { getErrorMessage, NOT_COMPLETED } from '../../pure/reply';
import { sendNotification } from '../../services/pushDevices';
import { showToast } from '../../store/toasts';
import { done, idle, outcomeOf, unready, type Effect, type EffectCall } from '../effect';

export const pushNotification: Effect<'pushNotification'> = async call => {
  const { options, values, context, dispatch } = call;
  const { title, body, audience } = values;
  const words = toText(title) + toText(body);
  if (!Array.isArray(audience) || !audience.length || !words.trim()) {
    return options.confirmFirst ? unready : idle;
  }
  const { target, ...app } = getScreen(options.screenId, context);
  const params = {
    ...context.getParams(),
    ...context.getBindings(),
    ...context.createdObjects,
    ...values.params,
  };
  const message = {
    ...app,
    audience: audience as readonly RecordId[],
    titleText: toText(title),
    bodyText: toText(body),
    payload: { route: { target, params } },
  };
  // What nobody waits for goes on when the page is left.
  const visit = options.confirmFirst ? context.visit : new AbortController().signal;
  const sending = dispatch(sendNotification(context, message, visit));
  if (!options.confirmFirst) return done;
  context.attend(sending);
  const reply = await sending;
  if (!reply.ok) dispatch(showToast(getErrorMessage(reply.failure) || NOT_COMPLETED));
  return outcomeOf(reply);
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
