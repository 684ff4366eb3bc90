import type { LocationValue } from '../../definition/record';
import { reducerOf } from './reducerOf';
import type { LocationState, StoreState } from './state';

export const SET_API_LOCATION_ERROR = 'SET_API_LOCATION_ERROR';
const SET_CURRENT_LOCATION = 'SET_CURRENT_LOCATION';
const SET_DEVICE_LOCATION_ERROR = 'SET_DEVICE_LOCATION_ERROR';

interface LocationError {
  readonly code?: number;
  readonly message?: string;
}

export const placeFound = (payload: LocationValue) => ({ type: SET_CURRENT_LOCATION, payload });
export const positionFailed = (payload: LocationError) => ({ type: SET_DEVICE_LOCATION_ERROR, payload });
export const placeLookupFailed = (payload: LocationError) => ({ type: SET_API_LOCATION_ERROR, payload });

const keepError = ({ location }: LocationState, { payload }: ReturnType<typeof positionFailed>) => ({
  ...(location && { location }),
  ...payload,
});

/** The last place and the last error stand side by side. */
export const location = reducerOf<LocationState>(
  {},
  {
    [SET_CURRENT_LOCATION]: (state, { payload }: ReturnType<typeof placeFound>) => ({
      ...state,
      location: payload,
    }),
    [SET_DEVICE_LOCATION_ERROR]: keepError,
    [SET_API_LOCATION_ERROR]: keepError,
  },
);

export const getCurrentLocation = (state: StoreState) => state.location;
