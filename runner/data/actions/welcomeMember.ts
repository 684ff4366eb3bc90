import { getDependencies } from '../bindings/dependencies/getDependencies';
import { registerDevice } from '../services/pushDevices';
import { fetch } from '../services/records';
import { untilAnswered } from '../services/untilAnswered';
import type { EffectCall } from './effect';

/**
 * What follows every log-in: the device gets the member's push messages, and the member's record arrives, as
 * far as the screen and the rest of the list read it, however long the line is gone.
 */
export async function welcomeMember({ context, dispatch }: Pick<EffectCall, 'context' | 'dispatch'>) {
  void dispatch(registerDevice(context));
  const component = context.getComponent();
  if (!component) return;
  const read = getDependencies(component, context.getStore().getState(), context);
  const ofMember = read.filter(({ isCurrentUser }) => isCurrentUser);
  await Promise.all(
    ofMember.map(asked => {
      const datasource = context.getDatasources()[asked.datasourceId];
      const ask = () => dispatch(fetch(context.getBaseURL(), { ...asked, datasource }, context));
      return untilAnswered(ask, context.visit);
    }),
  );
}
