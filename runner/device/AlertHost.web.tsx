import { useSyncExternalStore } from 'react';
import { AlertDialog } from './AlertDialog';
import { alertOnShow, onAlertChange } from './alertQueue';
import type { AlertHost as Host } from './contracts/alerts';

export const AlertHost: Host = () => {
  const alert = useSyncExternalStore(onAlertChange, alertOnShow);
  return alert && <AlertDialog key={alert.id} alert={alert} />;
};
