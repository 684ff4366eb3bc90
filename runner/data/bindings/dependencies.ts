import type { ScreenComponent } from '../../definition/screen';
import type { StoreState } from '../store/state';
import type { BindingEvalContext } from './context';
import type { FetchDependency } from './dependency';

/** The requests that bring everything the screen's objects show and its actions read. */
export function getDependencies(
  _component: ScreenComponent,
  _state: StoreState,
  _context: BindingEvalContext,
): readonly FetchDependency[] {
  throw new Error('not written yet');
}
