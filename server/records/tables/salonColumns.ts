import type { Sql } from 'sql-template-tag';
import { tables } from '../../../app/schema';
import type { TableName } from '../schema';
import { named } from './names';

type Columns<Name extends TableName> = { readonly [Field in keyof (typeof tables)[Name]['fields']]: Sql };

/** The columns of one of the salon's tables, for statements that know what they ask. */
export const columnsOf = <Name extends TableName>(name: Name) =>
  Object.fromEntries(Object.keys(tables[name].fields).map(field => [field, named(field)])) as Columns<Name>;
