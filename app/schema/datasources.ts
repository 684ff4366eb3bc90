import type { DatabaseDatasource } from '../../runner/definition/schema';
import { toDatasource } from '../../authoring/schema/datasource';
import { tables } from './tables';

export const datasourceId = '4k7v0qz2m9x1c6t8r3w5ybn0e';

/** The app's one datasource as the runner and the server read it. */
export const datasources: Readonly<Record<string, DatabaseDatasource>> = {
  [datasourceId]: toDatasource(datasourceId, tables, 'Users'),
};
