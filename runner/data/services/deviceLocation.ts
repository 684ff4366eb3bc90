import type { Coordinates, LocationValue } from '../../definition/record';
import { encodeQuery, joinURL } from '../pure/addresses';
import { deepGet } from '../pure/recordPaths';
import { answered, type Failure, type Reply } from '../pure/reply';
import type { FunctionAction } from '../store/dispatch';
import { placeFound, placeLookupFailed, positionFailed } from '../store/location';
import { request } from './request';

/**
 * Reads where the device is and what that place is called. A person who says no is no failure: the
 * reply then holds no place.
 */
export const setCurrentLocation =
  (
    baseURL: string,
    appId: string,
    keepIfKnown: boolean,
  ): FunctionAction<Promise<Reply<LocationValue | null>>> =>
  async (dispatch, getState, { position, language }) => {
    const known = getState().location.location;
    if (keepIfKnown && known) return answered(known);
    const read = await position.read();
    if (read.ok) return dispatch(findPlace(baseURL, { ...read.data, appId, language: language.code() }));

    const { failure } = read;
    switch (failure.kind) {
      case 'refused':
        dispatch(positionFailed({ message: `User ${failure.answer} geolocation`, code: 1 }));
        return answered(null);
      case 'unanswered':
        dispatch(positionFailed({ message: 'Unable to retrieve location', code: 2 }));
        return answered(null);
      case 'failed':
        dispatch(positionFailed({ message: failure.message, code: failure.code }));
        return { ok: false, failure: { kind: 'fault', message: failure.message } };
    }
  };

const findPlace =
  (
    baseURL: string,
    query: Coordinates & { appId: string; language: string },
  ): FunctionAction<Promise<Reply<LocationValue>>> =>
  async dispatch => {
    const { latitude, longitude, appId, language } = query;
    const url = `${joinURL(baseURL, 'device-location')}?${encodeQuery({ latitude, longitude, appId, language })}`;
    const reply = await request<LocationValue>({ url });
    if (reply.ok) dispatch(placeFound(reply.data));
    else dispatch(placeLookupFailed(errorOf(reply.failure)));
    return reply;
  };

function errorOf(failure: Failure) {
  if (failure.kind !== 'refused') return {};
  const message = deepGet(failure.body, ['message']);
  return { code: failure.status, ...(typeof message === 'string' && { message }) };
}
