import type { Route } from '../../definition/action';
import { reducerOf } from './reducerOf';
import type { BannerContent, NotificationsState, StoreState } from './state';

const SHOW_NOTIFICATION = 'SHOW_NOTIFICATION';
const DISMISS_NOTIFICATION = 'DISMISS_NOTIFICATION';

/** Shows a message that arrived while the app is open; a tap on it opens the route. */
export const showNotification = (content: BannerContent, route: Route) => ({
  type: SHOW_NOTIFICATION,
  content,
  route,
});

export const dismissNotification = () => ({ type: DISMISS_NOTIFICATION });

export const notifications = reducerOf<NotificationsState>(
  { current: null },
  {
    [SHOW_NOTIFICATION]: ({ current }, { content, route }: ReturnType<typeof showNotification>) => ({
      current: { id: (current?.id ?? 0) + 1, content, route },
    }),
    [DISMISS_NOTIFICATION]: state => (state.current ? { current: null } : state),
  },
);

export const getCurrentNotification = ({ notifications }: StoreState) => notifications.current;
