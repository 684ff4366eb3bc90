import type { Coordinates } from '../../definition/record';

const EARTH_RADIUS = 6371;
const KILOMETERS_IN_MILE = 1.609344;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

export function kilometersBetweenLocations(from: Coordinates, to: Coordinates): number {
  const latitudes = Math.sin(toRadians(to.latitude - from.latitude) / 2) ** 2;
  const longitudes = Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2;
  const chord =
    latitudes + Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude)) * longitudes;
  return 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(chord)));
}

export const convertToMiles = (kilometers: number): number => kilometers / KILOMETERS_IN_MILE;

/** A radius that was set in the given unit: "miles", or kilometers. */
export const asKilometers = (radius: number, unit: unknown): number =>
  unit === 'miles' ? radius * KILOMETERS_IN_MILE : radius;
