import { Hono } from 'hono';
import type { LocationValue } from '../../runner/definition/record';

/** Names the place at a position. No map is at hand here, so it is told by its degrees. */
export const deviceLocationRoutes = new Hono().get('/', c => {
  const { latitude, longitude, language } = c.req.query();
  const coordinates = { latitude: Number(latitude || NaN), longitude: Number(longitude || NaN) };
  if (!(Math.abs(coordinates.latitude) <= 90 && Math.abs(coordinates.longitude) <= 180)) {
    return c.json({ message: '現在地がわかりませんでした。' }, 400);
  }
  const position = `${coordinates.latitude.toFixed(4)}, ${coordinates.longitude.toFixed(4)}`;
  const place: LocationValue =
    language === 'ja'
      ? { coordinates, fullAddress: `${position} 付近`, name: '現在地' }
      : { coordinates, fullAddress: `Near ${position}`, name: 'Current location' };
  return c.json(place);
});
