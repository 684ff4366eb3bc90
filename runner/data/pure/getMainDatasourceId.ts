import type { AppDefinition } from '../../definition/app';

/** The app's first datasource: whatever names none belongs to it. */
export const getMainDatasourceId = ({ datasources }: Pick<AppDefinition, 'datasources'>): string =>
  Object.keys(datasources)[0] ?? '';
