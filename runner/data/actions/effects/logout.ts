import { unregisterDevice } from '../../services/pushDevices';
import * as auth from '../../store/auth';
import { done, type Effect } from '../effect';

export const logout: Effect<'logout'> = ({ context, dispatch }) => {
  void dispatch(unregisterDevice(context));
  dispatch(auth.logout(Object.keys(context.getApp().datasources)));
  return done;
};
