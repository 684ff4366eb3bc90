import type { Store, UnknownAction } from 'redux';
import type { Alerts } from '../../device/contracts/alerts';
import type { DeviceFacts } from '../../device/contracts/deviceFacts';
import type { Language } from '../../device/contracts/language';
import type { Links } from '../../device/contracts/links';
import type { Position } from '../../device/contracts/position';
import type { Push } from '../../device/contracts/push';
import type { Sharing } from '../../device/contracts/sharing';
import type { KeyValueStorage, SecureStorage } from '../../device/contracts/storage';
import type { Failure, Reply } from '../pure/reply';
import type { AsyncActionType } from './asyncEvents';
import type { StoreState } from './state';

/**
 * Work that the store follows: its `pending` event reaches the reducers before `dispatch` returns,
 * then `fulfilled` with the reply's data or `rejected` with its failure as payload.
 */
export interface AsyncAction<T = unknown, M = unknown> {
  readonly type: AsyncActionType;
  readonly payload: () => Promise<Reply<T>>;
  readonly meta?: M;
}

export interface Fulfilled<Meta> {
  readonly payload: unknown;
  readonly meta: Meta;
}

export interface Rejected<Meta> {
  readonly payload: Failure;
  readonly meta: Meta;
}

/** What the data layer asks of the device. */
export interface DataDevice {
  readonly storage: KeyValueStorage;
  readonly secureStorage: SecureStorage;
  readonly position: Position;
  readonly language: Language;
  readonly deviceFacts: Pick<DeviceFacts, 'platform' | 'isPWA'>;
  readonly alerts: Pick<Alerts, 'show'>;
  readonly links: Pick<Links, 'openPage' | 'openOutside' | 'reserveWindow'>;
  readonly push: Pick<Push, 'requestPermission'>;
  readonly sharing: Sharing;
}

export type FunctionAction<R> = (dispatch: Dispatch, getState: () => StoreState, device: DataDevice) => R;

export interface Dispatch {
  <R>(action: FunctionAction<R>): R;
  /** Always resolves; a failure is a value. */
  <T, M>(action: AsyncAction<T, M>): Promise<Reply<T>>;
  <A extends UnknownAction>(action: A): A;
}

export type AppStore = Omit<Store<StoreState>, 'dispatch'> & { readonly dispatch: Dispatch };
