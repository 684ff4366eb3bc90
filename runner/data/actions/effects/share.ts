import { toText } from '../../bindings/conditions';
import { done, failed, idle, type Effect } from '../effect';

export const share: Effect<'share'> = async ({ values, device }) => {
  const text = toText(values.source);
  if (!text) return idle;
  const shared = await device.sharing.share(text);
  return shared.ok ? done : failed({ kind: 'fault', ...shared.failure });
};
