import { useAppContext } from '../context/appContext';
import { useStoreState } from '../context/useStoreState';
import { dismissNotification, getCurrentNotification } from '../data/store/notifications';
import type { Route } from '../definition/action';
import { PushBanner } from './PushBanner';

interface Props {
  readonly onOpen: (route: Route) => void;
}

/** A push message that arrived while the app was open. */
export function NotificationBanner({ onOpen }: Props) {
  const current = useStoreState(getCurrentNotification);
  const { dispatch } = useAppContext().getStore();
  if (!current) return null;
  const dismiss = () => dispatch(dismissNotification());
  const open = () => {
    dismiss();
    onOpen(current.route);
  };
  return <PushBanner key={current.id} content={current.content} onOpen={open} onDismiss={dismiss} />;
}
