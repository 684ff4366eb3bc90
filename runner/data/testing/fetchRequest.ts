import type { FetchRequest } from '../bindings/dependencies/dependency';

/** Asks for the first 20 records of a table, for the binding "list". */
export const fetchRequest = (changes: Partial<FetchRequest> = {}): FetchRequest => ({
  datasourceId: 'd1',
  tableId: 't_1',
  datasource: undefined,
  id: null,
  filter: null,
  counts: [],
  includes: [],
  sort: null,
  sortReference: '',
  limit: 20,
  routeParams: {},
  question: '',
  paginate: true,
  columnFilter: '',
  apiFilter: '',
  apiParams: {},
  isCurrentUser: false,
  bindingId: ['list'],
  appId: 'a',
  componentId: 's',
  bindingIds: ['list'],
  appVersion: '',
  ...changes,
});
