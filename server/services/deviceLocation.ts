import type { LocationValue } from '../../runner/definition/record';

/** The place at a position. No map is at hand here, so it is told by its degrees. */
export function findPlace(latitude: number, longitude: number, language: string | undefined): LocationValue {
  const position = `${latitude.toFixed(4)}, ${longitude.toFixed(4)}`;
  const isJapanese = language === 'ja';
  return {
    coordinates: { latitude, longitude },
    fullAddress: isJapanese ? `${position} 付近` : `Near ${position}`,
    name: isJapanese ? '現在地' : 'Current location',
  };
}

export const isPosition = (latitude: number, longitude: number) =>
  Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
