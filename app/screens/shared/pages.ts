import { askForPushPermission } from '../../../authoring';
import { me } from '../../schema';

/** The settings of a page that asks for push permission whenever it is visited. */
export const page = { background: '@primary', onVisit: askForPushPermission } as const;

/** The same for a page that only administrators may open. */
export const administratorPage = { ...page, access: me.管理者 } as const;
