import type { LocationValue } from '../../definition/record';
import { encodeQuery, encodeSegment, joinURL } from '../pure/addresses';
import type { Reply } from '../pure/reply';
import type { FunctionAction } from '../store/dispatch';
import { getCurrentLocation } from '../store/location';
import { request } from './request';

export interface PlaceSuggestion {
  readonly id: string;
  readonly primaryText: string;
  readonly secondaryText?: string;
}

/** One search from its first letter to the chosen place. The place service knows nothing of the member. */
interface PlaceSearch {
  readonly baseAPIURL: string;
  readonly appId: string;
  /** Names the search. */
  readonly token: string;
}

/** The places that fit what has been typed. The service prefers those near the device, if it knows where that is. */
export const fetchAutocompleteResults =
  (
    { baseAPIURL, appId, token }: PlaceSearch,
    search: string,
  ): FunctionAction<Promise<Reply<readonly PlaceSuggestion[]>>> =>
  (_dispatch, getState, { language }) => {
    const near = getCurrentLocation(getState()).location?.coordinates;
    const query = { search, token, language: language.code(), ...near };
    const url = joinURL(baseAPIURL, 'proxy-api/google', encodeSegment(appId));
    return request({ url: `${url}?${encodeQuery(query)}` });
  };

export const fetchPlaceDetails =
  (
    { baseAPIURL, appId, token }: PlaceSearch,
    placeId: string,
  ): FunctionAction<Promise<Reply<LocationValue>>> =>
  (_dispatch, _getState, { language }) => {
    const query = { placeId, appId, token, language: language.code() };
    return request({ url: `${joinURL(baseAPIURL, 'google')}?${encodeQuery(query)}` });
  };
