import { done, type Effect } from '../effect';

export const notificationPermission: Effect<'notificationPermission'> = ({ device }) => {
  void device.push.requestPermission();
  return done;
};
