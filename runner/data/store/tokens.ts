/** An action type that no other module can form from its name. */
const privateToken = (name: string) => `${name}#${Math.random().toString(36).slice(2)}`;

export const SLICES_RESTORED = privateToken('SLICES_RESTORED');
export const LOAD_SUCCESS = privateToken('LOAD_SUCCESS');
export const LOAD_COMPLETE = privateToken('LOAD_COMPLETE');
export const LOGOUT = privateToken('LOGOUT');
export const SET_AUTH_TOKEN = privateToken('SET_AUTH_TOKEN');
export const SET_TEMPORARY_LOGIN_STATUS = privateToken('SET_TEMPORARY_LOGIN_STATUS');
export const REMOVE_TOAST = privateToken('REMOVE_TOAST');
export const DEVICE_LOCATION_UNAVAILABLE = privateToken('DEVICE_LOCATION_UNAVAILABLE');
export const ACTION_EXECUTION_DENIED = privateToken('ACTION_EXECUTION_DENIED');
