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
import type { StoreState } from './state';

type AsyncActionType =
  | 'FETCH_COLLECTION'
  | 'FETCH_OBJECT'
  | 'CREATE_OBJECT'
  | 'UPDATE_OBJECT'
  | 'DELETE_OBJECT'
  | 'CREATE_ASSOCIATION'
  | 'DELETE_ASSOCIATION'
  | 'VERIFY_ACTION_BLOCKED'
  | 'AUTHENTICATE';

/**
 * Work that the store follows: `<type>_PENDING` reaches the reducers before `dispatch` returns,
 * then `<type>_FULFILLED` with the reply's data or `<type>_REJECTED` with its failure as payload.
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
  readonly links: Pick<Links, 'openPage' | 'openOutside'>;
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
