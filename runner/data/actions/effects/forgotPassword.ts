import { TARGET_FORGOT_PASSWORD } from '../../../definition/action';
import { done, type Effect } from '../effect';

export const forgotPassword: Effect<'forgotPassword'> = ({ context }) => {
  context.navigate({ target: TARGET_FORGOT_PASSWORD, transition: 'TRANSITION_MODAL' });
  return done;
};
