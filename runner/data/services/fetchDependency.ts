import type { ScreenComponent } from '../../definition/screen';
import type { BindingEvalContext } from '../bindings/context';
import type { FetchDependency, RowRange } from '../bindings/dependencies/dependency';
import type { Reply } from '../pure/reply';
import type { AppStore } from '../store/dispatch';
import { fetch } from './records';

interface Requesting extends BindingEvalContext {
  readonly getStore: () => AppStore;
  readonly getBaseURL: () => string;
  readonly appVersion: string;
}

/**
 * Asks the service for what is read, all of it or some rows; the store takes the answer. The service hears of the
 * screen that asks; a list that turns its own pages doesn't name one.
 */
export function fetchDependency(
  context: Requesting,
  dependency: FetchDependency,
  rows?: RowRange,
  screen?: ScreenComponent,
): Promise<Reply> {
  const { getStore, getBaseURL, getDatasources, appVersion } = context;
  const request = {
    ...dependency,
    ...rows,
    datasource: getDatasources()[dependency.datasourceId],
    ...(screen && { componentId: screen.id, bindingIds: dependency.bindingId, appVersion }),
  };
  return getStore().dispatch(fetch(getBaseURL(), request, context));
}
