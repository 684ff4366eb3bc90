import type { ListOptions } from '../../../definition/binding';
import type { RecordId } from '../../../definition/record';
import type { ScreenComponent } from '../../../definition/screen';
import { encodeBase64 } from '../../pure/base64';
import type { StoreState } from '../../store/state';
import type { BindingEvalContext } from '../context';
import type { FetchDependency, RelationFilter } from './dependency';
import { startEvaluation } from '../evaluate';
import type { Evaluation } from '../evaluation';
import { getExternalCollectionBindings, isExternalCollection } from '../externalCollections';
import { getLimit, getSortReference, isFilterLoading } from '../filters';
import { getRecordNeeds, toRecordNeeds, type RecordNeed } from './recordNeeds';
import { getSelectedId } from '../selectors';
import { buildColumnFilter } from './buildColumnFilter';

/** The requests that bring everything the screen's objects show and its actions read. */
export function getDependencies(
  component: ScreenComponent,
  state: StoreState,
  context: BindingEvalContext,
): readonly FetchDependency[] {
  // Equal questions about "now" make one request only if they name the same moment.
  const evaluation = startEvaluation(state, { ...context, now: context.now ?? Date.now() });
  const requests = getRequests(getRecordNeeds(component), evaluation);
  return [...requests, ...getRequestsBefore(requests, evaluation)];
}

/** What the settings of external tables read has to be there before their own records are asked for. */
function getRequestsBefore(requests: readonly FetchDependency[], evaluation: Evaluation) {
  const datasources = evaluation.context.getDatasources();
  const reads = requests
    .filter(request => request.isExternalCollection)
    .map(({ datasourceId, tableId }) => getExternalCollectionBindings(datasources[datasourceId], tableId))
    .flatMap(bindings => Object.values(bindings))
    .map(({ id, source, options }) => ({ key: id, bindingId: id, source, options }));
  return getRequests(toRecordNeeds(reads), evaluation).map(request => ({
    ...request,
    fetchFirst: true as const,
  }));
}

/** Needs that the same request answers share it. */
function getRequests(needs: readonly RecordNeed[], evaluation: Evaluation): readonly FetchDependency[] {
  const requests = new Map<string, FetchDependency>();
  for (const need of needs) {
    try {
      const request = getRequest(need, evaluation);
      if (!request) continue;
      const key = getDependencyKey(request, need.isAggregate);
      const earlier = requests.get(key);
      requests.set(key, earlier ? merge(earlier, request) : request);
    } catch (error) {
      console.warn('SKIPPING ERRONEOUS DEPENDENCY', error, JSON.stringify(need));
    }
  }
  return [...requests.values()];
}

function getRequest(need: RecordNeed, evaluation: Evaluation): FetchDependency | undefined {
  const { root, list, options, key, includes, counts } = need;
  // Once the record has arrived, the screen asks for the right list.
  if (isFilterLoading(list?.options, evaluation)) return undefined;
  const { getApp, getParams } = evaluation.context;
  const rootId = getRootId(root, evaluation);
  const target = getTarget(list ?? root, evaluation);
  if (!target || (root.type === 'param' && rootId === undefined)) return undefined;
  const request = {
    ...target,
    id: list ? null : (rootId ?? null),
    filter: list && list !== root ? getRelationFilter(need, rootId) : null,
    counts,
    includes,
    ...askForList(list, evaluation),
    routeParams: getParams(),
    listenForChanges: options?.listenForChanges === true,
    paginate: options?.paginate === true || options?.manualPagination === true,
    isCurrentUser: !list && root.type === 'data' && root.selector?.type === 'CURRENT_USER_SELECTOR',
    bindingId: key === undefined ? [] : [key],
    appId: getApp().id,
    ...(options?.manualPagination && key !== undefined && !target.isExternalCollection && { pagedBy: key }),
  };
  const atAnyTime = { ...evaluation, context: { ...evaluation.context, now: 0 } };
  const question = getDependencyKey({ ...request, ...askForList(list, atAnyTime) }, need.isAggregate);
  return { ...request, question };
}

/** The record that the need starts from; a table has none. */
function getRootId(root: RecordNeed['root'], evaluation: Evaluation): RecordId | undefined {
  if (root.type === 'param') {
    const id = root.dataType === 'object' ? evaluation.context.getParams()[root.paramId] : undefined;
    return typeof id === 'string' || typeof id === 'number' ? id : undefined;
  }
  if (root.type !== 'data' || !root.selector) return undefined;
  const id = getSelectedId(root, root.selector, evaluation);
  if (id === undefined) throw new Error(`Selector failed: ${JSON.stringify(root.selector)}`);
  return id;
}

/** Without the record that the list belongs to, the whole table would come. */
function getRelationFilter({ root, fieldIds }: RecordNeed, id: RecordId | undefined): RelationFilter {
  if (id === undefined || root.type === 'apiEndpoint' || !root.tableId)
    throw new Error('The related list starts from no record');
  return { tableId: root.tableId, id, path: fieldIds };
}

type RequestTarget = Pick<
  FetchDependency,
  'datasourceId' | 'tableId' | 'collectionId' | 'endpointId' | 'isExternalCollection'
>;

/** Where the records are asked for. */
function getTarget(
  source: RecordNeed['root'] | NonNullable<RecordNeed['list']>,
  { context }: Evaluation,
): RequestTarget | undefined {
  if (source.type === 'apiEndpoint') {
    const { datasourceId, collectionId, endpointId } = source;
    return { datasourceId, collectionId, endpointId };
  }
  const { datasourceId, tableId } = source;
  if (datasourceId === undefined || tableId === undefined) return undefined;
  const datasource = context.getDatasources()[datasourceId];
  return { datasourceId, tableId, isExternalCollection: isExternalCollection(datasource, tableId) };
}

/** The filter, order and size that a list is asked for with; one record has none of them. */
function askForList(list: RecordNeed['list'], evaluation: Evaluation) {
  const { sort, options = {} } = list ?? {};
  const { filter, queryParams, params } = options;
  const columnFilter = buildColumnFilter(filter, evaluation);
  const reference = getSortReference(sort, evaluation);
  const values = (named: ListOptions['params']) =>
    Object.fromEntries(
      (named ?? []).map(({ name, value }) => [name, evaluation.read(value, evaluation) ?? '']),
    );
  return {
    sort: sort ? `${sort.direction === 'desc' ? '-' : ''}${sort.fieldId}` : null,
    sortReference: reference ? `${reference.latitude},${reference.longitude}` : '',
    // The device can only pick from what it gets: it counts by itself what it filters by itself.
    limit: (columnFilter.isWhole && getLimit(options)) || null,
    columnFilter: columnFilter.text,
    apiFilter: queryParams ? encodeBase64(JSON.stringify(values(queryParams))) : '',
    apiParams: values(params),
  };
}

/** Requests with the same key bring the same records, if enough of them are asked for. */
function getDependencyKey(request: Omit<FetchDependency, 'question'>, isAggregate: boolean): string {
  const { datasourceId, tableId, collectionId, endpointId, id, filter, isExternalCollection } = request;
  const target = [datasourceId, tableId ?? collectionId, endpointId, id].filter(part => part != null);
  const query = [
    filter && JSON.stringify(filter),
    request.columnFilter,
    request.apiFilter,
    request.sort,
    isAggregate && isExternalCollection === false && 'aggregate',
    request.pagedBy,
  ];
  return [target.join('.'), ...query.filter(Boolean)].join('?');
}

/** One request for both: whoever wants more decides. */
const merge = (a: FetchDependency, b: FetchDependency): FetchDependency => ({
  ...a,
  includes: [...new Set([...a.includes, ...b.includes])],
  counts: [...new Set([...a.counts, ...b.counts])],
  apiParams: { ...a.apiParams, ...b.apiParams },
  bindingId: [...a.bindingId, ...b.bindingId],
  listenForChanges: a.listenForChanges === true || b.listenForChanges === true,
  paginate: a.paginate && b.paginate,
  limit: a.limit === null || b.limit === null ? null : Math.max(a.limit, b.limit),
});
