import { setCurrentLocation } from '../../services/deviceLocation';
import { outcomeOf, type Effect } from '../effect';

/** Asks for the location permission where it is missing, and reads the position anew. */
export const locationPermission: Effect<'locationPermission'> = async ({ context, dispatch }) =>
  outcomeOf(await dispatch(setCurrentLocation(context.getBaseURL(), context.getApp().id, false)));
