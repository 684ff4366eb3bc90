import { useEffect, useState, type ComponentType } from 'react';
import { AppContextProvider, type AppContext } from './context/appContext';
import { getStore, restoreSavedSlices } from './data/appStore';
import type { AppDefinition } from './definition/app';
import { AlertHost } from './device/AlertHost';
import { objectClasses } from './lib/objectClasses';
import { Runner } from './Runner';
import { LoadingView } from './views/LoadingView';

interface Props {
  readonly app: AppDefinition;
  /** The database service. */
  readonly baseURL: string;
  /** The place search. */
  readonly baseAPIURL: string;
  readonly fileUploadsBaseURL: string;
  readonly imageUploadsBaseURL: string;
  readonly notificationsURL: string;
  readonly getAssetURL: AppContext['getAssetURL'];
  /** The component kits by library name, each with its components by their names. */
  readonly libraries: Readonly<Record<string, Readonly<Record<string, ComponentType<never>>>>>;
  readonly appVersion: string;
  readonly flags: Readonly<Record<string, unknown>>;
}

/** The root of the runner: hands the app and its settings down and brings back what the device kept. */
export function RunnerWrapper(props: Props) {
  const [context] = useState(() => contextOf(props));
  const [isRestored, setRestored] = useState(false);

  useEffect(() => {
    void restoreSavedSlices().then(() => setRestored(true));
  }, []);

  return (
    <AppContextProvider value={context}>
      {isRestored ? <Runner /> : <LoadingView />}
      <AlertHost />
    </AppContextProvider>
  );
}

const contextOf = ({ app, libraries, flags, ...settings }: Props): AppContext => ({
  getStore,
  getApp: () => app,
  getDatasources: () => app.datasources,
  getBaseURL: () => settings.baseURL,
  getBaseAPIURL: () => settings.baseAPIURL,
  getFileUploadsBaseURL: () => settings.fileUploadsBaseURL,
  getImageUploadsBaseURL: () => settings.imageUploadsBaseURL,
  getNotificationsURL: () => settings.notificationsURL,
  getAssetURL: settings.getAssetURL,
  getLibraryComponent: (library, component) => libraries[library]?.[component] ?? null,
  getFlags: () => flags,
  appVersion: settings.appVersion,
  isPreviewer: false,
  disableAnalytics: false,
  objectClasses,
});
