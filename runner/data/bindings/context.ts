import type { RouteParams } from '../../definition/action';
import type { AppDefinition } from '../../definition/app';
import type { RecordId, StoredRecord } from '../../definition/record';
import type { Datasource } from '../../definition/schema';

/** The key is "<datasourceId>.<tableId>": which record of that table is meant. */
export type RecordIdMap = Readonly<Record<string, RecordId>>;

/** Tells an object which list rows enclose it. */
export interface BindingScope {
  /** The row's record, by the id of its list object or of that list's binding; null outside rows. */
  readonly getBinding: (id: string) => StoredRecord | null;
  readonly getBindings: () => RecordIdMap;
  /** The record ids of the enclosing rows, outermost first. */
  readonly getBindingsList: () => readonly RecordId[];
}

/** The scope of whatever stands in no list row. */
export const outsideRows: BindingScope = {
  getBinding: () => null,
  getBindings: () => ({}),
  getBindingsList: () => [],
};

/** An address, or the number of a picture built into the app. */
export type AssetURL = string | number;

export interface AssetOptions {
  readonly preferRemoteAsset?: boolean;
  readonly fit?: 'crop';
  readonly w?: number;
  readonly h?: number;
}

/** What evaluating a binding may read beside the store state. */
export interface BindingEvalContext extends BindingScope {
  readonly getParams: () => RouteParams;
  readonly getApp: () => AppDefinition;
  readonly getDatasources: () => Readonly<Record<string, Datasource>>;
  readonly getAssetURL: (asset: string, options?: AssetOptions) => AssetURL;
  readonly getFileUploadsBaseURL: () => string;
  readonly getImageUploadsBaseURL: () => string;
  /** One moment for everything that is worked out together. */
  readonly now?: number;
  /** While an action list runs. */
  readonly getCreatedObject?: (datasourceId: string, tableId: string) => RecordId | undefined;
  readonly getCustomActionOutput?: (customActionId: string, path: string) => unknown;
  readonly getActionArguments?: (index: number) => unknown;
}
