import { done, type Effect } from '../effect';

export const askForPushPermission: Effect<'notificationPermission'> = ({ device }) => {
  void device.push.requestPermission();
  return done;
};
