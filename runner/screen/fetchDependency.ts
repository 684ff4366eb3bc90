import type { FetchDependency } from '../data/bindings/dependency';
import type { Reply } from '../data/pure/reply';
import { fetch } from '../data/services/records';
import type { RunnerContext } from '../context/runnerContext';
import type { ScreenComponent } from '../definition/screen';
import type { RowRange } from './ScreenLife';

type Asker = Pick<RunnerContext, 'getStore' | 'getBaseURL' | 'getDatasources' | 'appVersion'>;

/** Asks the service for what a screen reads, all of it or some rows; the store takes the answer. */
export function fetchDependency(
  { getStore, getBaseURL, getDatasources, appVersion }: Asker,
  component: ScreenComponent,
  dependency: FetchDependency,
  rows?: RowRange,
): Promise<Reply> {
  const request = {
    ...dependency,
    ...rows,
    datasource: getDatasources()[dependency.datasourceId],
    componentId: component.id,
    bindingIds: dependency.bindingId,
    appVersion,
  };
  return getStore().dispatch(fetch(getBaseURL(), request));
}
