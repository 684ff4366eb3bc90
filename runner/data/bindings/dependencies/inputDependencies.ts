import type { Binding } from '../../../definition/binding';
import type { ScreenComponent } from '../../../definition/screen';
import { onceForEach } from '../../pure/onceForEach';
import type { PlainRecord } from '../../pure/recordPaths';
import { findSources } from '../findSources';

/** The ids of the inputs and dropdowns whose values the screen's requests depend on. */
export const getInputDependencies = onceForEach((component: ScreenComponent): readonly string[] => [
  ...new Set(Object.values(component.dataBindings).flatMap(getQueryInputs)),
]);

/** Whether a value changed on which the screen's requests depend; the maps are those of all inputs. */
export const getInputsDifferent = (
  component: ScreenComponent,
  before: PlainRecord,
  after: PlainRecord,
): boolean =>
  before !== after && getInputDependencies(component).some(id => !Object.is(before[id], after[id]));

/** What the source itself reads is no query: only filters, parameters and places to sort from are. */
function getQueryInputs({ source }: Binding): readonly string[] {
  const queries: unknown[] = [];
  for (let inner: Binding['source'] | undefined = source; inner; inner = inner.source) {
    if ('options' in inner && inner.type !== 'dateTime') queries.push(inner.options);
    if ('sort' in inner) queries.push(inner.sort);
  }
  const inputs = findSources(queries, 'input').map(({ objectId }) => objectId);
  const choices = findSources(queries, 'data').map(({ selector }) =>
    selector?.type === 'SELECT_VALUE_SELECTOR' ? selector.selectObjectId : undefined,
  );
  return [...inputs, ...choices].filter(id => typeof id === 'string');
}
