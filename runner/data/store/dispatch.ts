import type { Store, UnknownAction } from 'redux';
import type { Reply } from '../pure/reply';
import type { StoreState } from './state';

/**
 * Work that the store follows: `<type>_PENDING` reaches the reducers before `dispatch` returns,
 * then `<type>_FULFILLED` with the reply's data or `<type>_REJECTED` with its failure as payload.
 */
export interface AsyncAction<T = unknown, M = unknown> {
  readonly type: string;
  readonly payload: () => Promise<Reply<T>>;
  readonly meta?: M;
}

export type FunctionAction<R> = (dispatch: Dispatch, getState: () => StoreState) => R;

export interface Dispatch {
  <R>(action: FunctionAction<R>): R;
  /** Always resolves; a failure is a value. */
  <T, M>(action: AsyncAction<T, M>): Promise<Reply<T>>;
  <A extends UnknownAction>(action: A): A;
}

export type AppStore = Omit<Store<StoreState>, 'dispatch'> & { readonly dispatch: Dispatch };
