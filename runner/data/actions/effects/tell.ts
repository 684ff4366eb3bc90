import { showToast } from '../../store/toasts';
import { done, type Effect } from '../effect';

export const tell: Effect<'tell'> = ({ options: { text, hasWorked }, dispatch }) => {
  dispatch(showToast(text, hasWorked));
  return done;
};
