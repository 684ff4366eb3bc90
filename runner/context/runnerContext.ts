import type { ComponentType } from 'react';
import type { DeviceClass } from '../definition/deviceClass';
import type { RecordId } from '../definition/record';
import type { ActionContext } from '../data/actions/context';
import type { ObjectClasses } from './baseProps';

/**
 * What every component may ask. Each layer from the wrapper down to a list row replaces the keys
 * it knows better.
 */
export interface RunnerContext extends ActionContext {
  readonly getBaseAPIURL: () => string;
  readonly getLibraryComponent: (libraryName: string, componentName: string) => ComponentType<never> | null;
  readonly getFlags: () => Readonly<Record<string, unknown>>;
  readonly objectClasses: ObjectClasses;

  /** Names the open screen in the push tree slice: one that is open twice has two. */
  readonly screenKey: string;
  /** The screen fetches all its data again. */
  readonly setDirty: () => void;
  /** Calls as soon as the screen has its data, and each time it has fetched it again. Returns how to stop. */
  readonly whenLoaded: (listener: () => void) => () => void;
  /** Whose form of the objects is drawn. */
  readonly activeDevice: DeviceClass;
  /** What a drawn instance reports of itself; the screen lays out anew when something changed. */
  readonly setHeight: (pushId: string, height: number) => void;
  readonly setVisible: (pushId: string, visible: boolean) => void;
  readonly setListItems: (pushId: string, listItems: readonly RecordId[] | undefined) => void;
  readonly setScrollEnabled: (enabled: boolean) => void;
  readonly scrollTo: (y?: number) => void;
}
