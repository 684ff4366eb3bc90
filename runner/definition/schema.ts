export type ScalarType =
  'text' | 'number' | 'boolean' | 'date' | 'dateOnly' | 'image' | 'password' | 'file' | 'location';

export type DataType = ScalarType | 'object' | 'list';

/** Both sides of a relation carry the same field id, each in its own table. */
export interface RelationFieldType {
  readonly type: 'belongsTo' | 'hasMany' | 'manyToMany' | 'manyToManyReverse';
  readonly tableId: string;
  readonly datasourceId: string;
}

export interface FieldSchema {
  readonly name: string;
  readonly type: ScalarType | RelationFieldType;
}

/** Every table has these without listing them. */
export const ownFields = {
  id: 'number',
  created_at: 'date',
  updated_at: 'date',
} as const satisfies Readonly<Record<string, ScalarType>>;

export interface TableSchema {
  readonly name: string;
  readonly fields: Readonly<Record<string, FieldSchema>>;
  /** "api": the service reads the records from an external API. */
  readonly type?: 'api';
  readonly auth?: readonly ExternalSetting[];
  readonly endpoints?: Readonly<Record<string, ExternalSetting>>;
}

/** A setting of an external table whose texts may hold bindings. */
export type ExternalSetting = Readonly<Record<string, unknown>>;

export interface DatabaseDatasource {
  readonly type: 'mavet-backend';
  readonly auth: { readonly table: string };
  readonly tables: Readonly<Record<string, TableSchema>>;
}

export interface ApiEndpoint {
  readonly id: string;
  readonly type: 'list' | 'detail' | 'create' | 'update' | 'delete';
  readonly enabled?: boolean;
  readonly isList?: boolean;
  readonly url?: string;
  readonly method?: string;
  readonly collectionPath?: string;
}

export interface ApiCollection {
  readonly baseURL: string;
  readonly endpoints: readonly ApiEndpoint[];
  readonly primaryKeyField?: string;
  readonly primaryKeyType?: 'url';
}

export interface ApiEndpointRef {
  readonly collectionId: string;
  readonly endpointId: string;
}

export interface ApiLogin {
  readonly endpoint: ApiEndpointRef;
  readonly tokenSource: { readonly fieldId: string };
}

/** A datasource whose endpoints the app calls itself. */
export interface ApiDatasource {
  readonly type: 'api';
  readonly baseURL: string;
  readonly auth?: { readonly login?: ApiLogin; readonly signup?: ApiLogin };
  readonly collections: Readonly<Record<string, ApiCollection>>;
  readonly tables?: undefined;
}

export type Datasource = DatabaseDatasource | ApiDatasource;
