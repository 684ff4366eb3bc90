import '../../app/languages';
import { services } from '../../app/settings';
import { expandLazily } from '../../authoring/expansion/expandLazily';
import { toDatasource } from '../../authoring/schema/datasource';
import type { AppDefinition } from '../definition/app';
import { RunnerWrapper } from '../RunnerWrapper';
import { listBodyScreen } from './listBody';
import { LIST_BODY, screens } from './screens';
import { datasourceId, tables } from './tables';

const titles = [...screens.map(({ name }) => name), LIST_BODY];
const ids = Object.fromEntries(titles.map(title => [title, title.toLowerCase().replaceAll(' ', '-')]));
const listBody = ids[LIST_BODY]!;

const app: AppDefinition = {
  id: 'objects',
  name: 'Objects',
  datasources: { [datasourceId]: toDatasource(datasourceId, tables, 'Trips') },
  launchComponentId: ids['Objects']!,
  libraryComponentManifests: {},
  components: Object.defineProperty(expandLazily([() => screens], { screens: ids, pictures: {} }), listBody, {
    value: listBodyScreen(listBody),
  }),
};

/** The service that only the development server has. */
const service = services.database.replace(/db$/, 'dev/objects');

/** An app of its own with the objects that stand on none of the salon's screens. */
export const Objects = () => (
  <RunnerWrapper
    app={app}
    baseURL={service}
    baseAPIURL={services.placeSearch}
    fileUploadsBaseURL={`${service}/files`}
    imageUploadsBaseURL={`${service}/images`}
    notificationsURL={services.notifications}
    appVersion=""
    skipNotifications
    disableAnalytics
  />
);
