/** An action type that no other module can form from its name. */
const privateType = (name: string) => `${name}#${Math.random().toString(36).slice(2)}`;

export const SLICES_RESTORED = privateType('SLICES_RESTORED');
export const LOAD_SUCCESS = privateType('LOAD_SUCCESS');
export const LOAD_COMPLETE = privateType('LOAD_COMPLETE');
export const LOGOUT = privateType('LOGOUT');
export const SET_AUTH_TOKEN = privateType('SET_AUTH_TOKEN');
export const SET_TEMPORARY_LOGIN_STATUS = privateType('SET_TEMPORARY_LOGIN_STATUS');
export const REMOVE_TOAST = privateType('REMOVE_TOAST');
export const DEVICE_LOCATION_UNAVAILABLE = privateType('DEVICE_LOCATION_UNAVAILABLE');
export const ACTION_EXECUTION_DENIED = privateType('ACTION_EXECUTION_DENIED');
