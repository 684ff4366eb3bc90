import type { ActionContext } from '../data/actions/context';
import type { BindingEvalContext } from '../data/bindings/context';
import type { FetchDependency } from '../data/bindings/dependencies/dependency';
import type { Reply } from '../data/pure/reply';
import { fetch } from '../data/services/records';
import type { ScreenComponent } from '../definition/screen';
import type { RowRange } from './ScreenLoader';

type Requesting = BindingEvalContext & Pick<ActionContext, 'getStore' | 'getBaseURL' | 'appVersion'>;

/** Asks the service for what a screen reads, all of it or some rows; the store takes the answer. */
export function fetchDependency(
  context: Requesting,
  component: ScreenComponent,
  dependency: FetchDependency,
  rows?: RowRange,
): Promise<Reply> {
  const { getStore, getBaseURL, getDatasources, appVersion } = context;
  const request = {
    ...dependency,
    ...rows,
    datasource: getDatasources()[dependency.datasourceId],
    componentId: component.id,
    bindingIds: dependency.bindingId,
    appVersion,
  };
  return getStore().dispatch(fetch(getBaseURL(), request, context));
}
