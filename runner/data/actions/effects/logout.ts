import { unregisterDevice } from '../../services/pushDevices';
import { logout } from '../../store/auth';
import { done, type Effect } from '../effect';

export const logOut: Effect<'logout'> = ({ context, dispatch }) => {
  void dispatch(unregisterDevice(context));
  dispatch(logout(Object.keys(context.getApp().datasources)));
  return done;
};
