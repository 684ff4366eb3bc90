import { createContext, useContext } from 'react';
import type { ActionContext } from '../data/actions/context';
import type { ObjectClasses } from './baseProps';
import type { KitComponent } from '../definition/kit';
import type { HostSettings } from './hostSettings';

type Settings =
  | 'getStore'
  | 'getApp'
  | 'getDatasources'
  | 'getBaseURL'
  | 'getFileUploadsBaseURL'
  | 'getImageUploadsBaseURL'
  | 'getNotificationsURL'
  | 'getAssetURL'
  | 'appVersion'
  | 'isPreviewer'
  | 'disableAnalytics';

/** What the wrapper hands to everything below it: the store, the app and the settings of its host. */
export interface AppContext extends Pick<ActionContext, Settings> {
  readonly getBaseAPIURL: () => string;
  readonly getLibraryComponent: (libraryName: string, componentName: string) => KitComponent | null;
  readonly getFlags: () => Readonly<Record<string, unknown>>;
  readonly objectClasses: ObjectClasses;
  readonly host: HostSettings;
}

const Context = createContext<AppContext | null>(null);

export const AppContextProvider = Context.Provider;

export function useAppContext(): AppContext {
  const context = useContext(Context);
  if (!context) throw new Error('This component must be drawn inside the runner.');
  return context;
}
