import {
  aggregateTypes,
  type AggregateSource,
  type ApiEndpointSource,
  type Binding,
  type BindingSource,
  type DataSource,
  type RelationSource,
  type Selector,
} from '../../definition/binding';
import { isRecord } from '../pure/recordPaths';

export const isAggregate = (source: BindingSource): source is AggregateSource =>
  aggregateTypes.some(type => type === source.type);

export const isRelation = (source: BindingSource): source is RelationSource =>
  source.type === 'belongsToRelation' ||
  source.type === 'hasManyRelation' ||
  source.type === 'manyToManyRelation';

/** The innermost source, from which all others of the chain are reached. */
export function getRootSource(source: BindingSource): BindingSource {
  let root = source;
  while (root.source) root = root.source;
  return root;
}

const fetchedSelectors: { readonly [T in Selector['type']]: boolean } = {
  CURRENT_USER_SELECTOR: true,
  ROUTE_PARAM_SELECTOR: true,
  // These records came with a list, or with the reply to a write.
  LIST_ITEM_SELECTOR: false,
  SELECT_VALUE_SELECTOR: false,
  CREATED_OBJECT: false,
};

export const isFetchedBySelector = ({ type }: Selector): boolean => fetchedSelectors[type];

export type ListSource = DataSource | RelationSource | ApiEndpointSource;

/** A whole table, or the related records of a record that the screen fetches by itself. */
function isFetchedList(source: BindingSource): source is ListSource {
  if (source.dataType !== 'list') return false;
  if (source.type === 'data') return !source.selector;
  if (!isRelation(source)) return source.type === 'apiEndpoint';
  const root = getRootSource(source);
  return root.type === 'data' && root.selector !== undefined && isFetchedBySelector(root.selector);
}

/** The list whose own request brings what the source reads; its records are kept under the binding. */
export function getFetchedList(source: BindingSource): ListSource | undefined {
  if (isFetchedList(source)) return source;
  // An autosave value looks among the records that come with its own one.
  const inner = isRelation(source) || source.type === 'autosave' ? undefined : source.source;
  return inner && isFetchedList(inner) ? inner : undefined;
}

export const isBinding = (value: unknown): value is Binding => isRecord(value) && value.type === 'binding';

/** The bindings and sources that a value is put together from. */
export function getParts(value: unknown): readonly (Binding | BindingSource)[] {
  if (Array.isArray(value)) return value.flatMap(getParts);
  if (!isRecord(value)) return [];
  switch (value.type) {
    case 'formula':
      return getParts(value.parsedFormula);
    case 'imageBinding':
    case 'fileBinding':
      return getParts(value.binding);
    default:
      return [value as unknown as Binding | BindingSource];
  }
}
