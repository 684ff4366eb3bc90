export { datasourceId, datasources } from './datasources';
export { tables } from './tables';
