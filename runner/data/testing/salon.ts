import type { AppDefinition } from '../../definition/app';
import type {
  Binding,
  BindingSource,
  DataSource,
  FieldSource,
  FormulaNode,
  FormulaValue,
  RelationSource,
} from '../../definition/binding';
import type { StoredRecord } from '../../definition/record';
import type { DataType, FieldSchema } from '../../definition/schema';
import type { ScreenComponent } from '../../definition/screen';
import type { StoreState } from '../store/state';
import { outsideRows, type BindingEvalContext } from '../bindings/context';
import { sessionTokenOf } from './sessionTokenOf';

const belongsTo = (tableId: string): FieldSchema => ({
  name: tableId,
  type: { type: 'belongsTo', tableId, datasourceId: 'd' },
});
const scalar = (type: FieldSchema['type']): FieldSchema => ({ name: 'field', type });

const tables = {
  users: { points: scalar('number'), shop: belongsTo('shops'), until: scalar('date') },
  shops: { name: scalar('text') },
  coupons: {
    title: scalar('text'),
    cost: scalar('number'),
    isNormal: scalar('boolean'),
    lastDay: scalar('dateOnly'),
    until: scalar('date'),
    shop: belongsTo('shops'),
  },
};

/** A small salon to evaluate bindings against: members, shops and coupons. */
export const app: AppDefinition = {
  id: 'app',
  name: 'Salon',
  components: {},
  launchComponentId: 'home',
  libraryComponentManifests: {},
  datasources: {
    d: {
      type: 'mavet-backend',
      auth: { table: 'users' },
      tables: Object.fromEntries(Object.entries(tables).map(([name, fields]) => [name, { name, fields }])),
    },
  },
};

export const data = (tableId: string, more: Partial<DataSource> = {}): DataSource => ({
  type: 'data',
  dataType: more.selector ? 'object' : 'list',
  datasourceId: 'd',
  tableId,
  ...more,
});

export const me = data('users', { selector: { type: 'CURRENT_USER_SELECTOR' } });
export const fromRoute = (tableId: string) => data(tableId, { selector: { type: 'ROUTE_PARAM_SELECTOR' } });
export const rowOf = (tableId: string, listObjectId: string) =>
  data(tableId, { selector: { type: 'LIST_ITEM_SELECTOR', listObjectId } });

export const field = (source: BindingSource, fieldId: string, dataType: DataType = 'text'): FieldSource => ({
  type: 'field',
  dataType,
  fieldId,
  source,
});

export const related = (
  source: BindingSource,
  fieldId: string,
  tableId: string,
  more: Partial<RelationSource> = {},
): RelationSource => ({
  type: 'belongsToRelation',
  dataType: 'object',
  fieldId,
  datasourceId: 'd',
  tableId,
  source,
  ...more,
});

export const many = (
  source: BindingSource,
  fieldId: string,
  tableId: string,
  more: Partial<RelationSource> = {},
) => related(source, fieldId, tableId, { type: 'manyToManyRelation', dataType: 'list', ...more });

export const myShopName = field(related(me, 'shop', 'shops'), 'name');

export const binding = (id: string, source: BindingSource, more: Partial<Binding> = {}): Binding => ({
  id,
  type: 'binding',
  bindingType: 'libraryProp',
  source,
  ...more,
});

export const formula = (
  parsedFormula: FormulaNode,
  outputDataType: FormulaValue['outputDataType'] = 'number',
): FormulaValue => ({ type: 'formula', id: 'f', parsedFormula, outputDataType, componentId: 'screen' });

interface Held {
  readonly tables?: Readonly<Record<string, readonly StoredRecord[]>> | undefined;
  /** The ids of the fetched lists, by binding; the table follows the key's first word. */
  readonly lists?: Readonly<Record<string, readonly StoredRecord['id'][]>>;
  readonly inputs?: Readonly<Record<string, unknown>>;
  readonly userId?: number;
}

/** The store as it stands when this much has arrived. */
export const stateWith = ({ tables = {}, lists = {}, inputs = {}, userId }: Held): StoreState => ({
  data: {
    tables: Object.fromEntries(
      Object.entries(tables).map(([name, records]) => [
        name,
        Object.fromEntries(records.map(record => [record.id, record])),
      ]),
    ),
    collections: Object.fromEntries(
      Object.entries(lists).map(([id, ids]) => [
        id,
        {
          '{}': {
            question: '',
            isAnswered: true,
            askedAt: 0,
            tableId: id.split(' ')[0] ?? '',
            ids,
            isAggregate: false,
          },
        },
      ]),
    ),
    missing: {},
    actionsBlockedMessage: null,
  },
  attempts: {},
  auth: {
    tokens: userId === undefined ? {} : { d: sessionTokenOf(userId) },
    restartComplete: true,
    userUsedTemporaryLogin: false,
  },
  notifications: { current: null },
  formInputs: { values: inputs, defaults: {}, secrets: {}, drafts: {} },
  toasts: { toast: null, raised: 0 },
  random: { seed: 0.5, screens: {} },
  location: {},
  pushTreeMap: {},
  images: {},
  resting: [],
});

export const contextWith = (more: Partial<BindingEvalContext> = {}): BindingEvalContext => ({
  ...outsideRows,
  getParams: () => ({}),
  getApp: () => app,
  getDatasources: () => app.datasources,
  getAssetURL: asset => asset,
  getFileUploadsBaseURL: () => 'files',
  getImageUploadsBaseURL: () => 'images',
  ...more,
});

export const screenWith = (
  dataBindings: ScreenComponent['dataBindings'],
  actions: ScreenComponent['actions'] = {},
): ScreenComponent => ({
  id: 'screen',
  name: 'Screen',
  type: 'component',
  layoutVersion: '0.3',
  width: 390,
  height: 844,
  layout: { body: [], fixed: [] },
  objects: [],
  statusBarStyle: 'dark',
  keyboardBehavior: 'default',
  dataBindings,
  actions,
});

/** The record as it comes from the service; without this, only what was changed here is known of it. */
export const fromService = (record: StoredRecord): StoredRecord => ({
  ...record,
  _meta: { datasourceId: 'd', id: record.id },
});
