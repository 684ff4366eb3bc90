/** Work that takes time and that the store follows. */
export type AsyncActionType =
  | 'FETCH_COLLECTION'
  | 'FETCH_OBJECT'
  | 'CREATE_OBJECT'
  | 'UPDATE_OBJECT'
  | 'DELETE_OBJECT'
  | 'CREATE_ASSOCIATION'
  | 'DELETE_ASSOCIATION'
  | 'CHANGE_TOGETHER'
  | 'SEND_PUSH'
  | 'VERIFY_ACTION_BLOCKED'
  | 'AUTHENTICATE';

/** The events of such work: one when it begins, then one of the other two. */
export const pending = (type: AsyncActionType) => `${type}_PENDING` as const;
export const fulfilled = (type: AsyncActionType) => `${type}_FULFILLED` as const;
export const rejected = (type: AsyncActionType) => `${type}_REJECTED` as const;
