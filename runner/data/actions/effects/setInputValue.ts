import { changeValue } from '../../store/formInputs';
import { done, idle, type Effect } from '../effect';

export const setInputValue: Effect<'setInputValue'> = ({ options, values, dispatch }) => {
  if (!options.inputId) return idle;
  dispatch(changeValue(options.inputId, values.source));
  return done;
};
