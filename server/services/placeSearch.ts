import { Hono } from 'hono';
import { kilometersBetweenLocations } from '../../runner/data/pure/distance';
import type { LocationValue } from '../../runner/definition/record';
import { Refusal } from '../http/Refusal';
import { places, type Place } from './places';

const MOST = 5;

const languageOf = (language: string | undefined) => (language === 'ja' ? 0 : 1);

const plain = (text: string) => text.normalize('NFKC').toLowerCase();

/** Latin words are found by their beginnings; Japanese ones have no blanks between them. */
function names({ name, address }: Place, word: string): boolean {
  const text = plain([...name, ...address].join(' '));
  return ` ${text}`.includes(/^[a-z]/.test(word) ? ` ${word}` : word);
}

/** Nearer places come first, if the device's position is given. */
function findPlaces(search: string, position: { latitude?: string; longitude?: string }): readonly Place[] {
  const words = plain(search).split(/\s+/).filter(Boolean);
  const found = places.filter(place => words.every(word => names(place, word)));
  const from = { latitude: Number(position.latitude), longitude: Number(position.longitude) };
  if (!position.latitude || !position.longitude || Number.isNaN(from.latitude + from.longitude)) return found;
  const distance = ({ coordinates }: Place) => kilometersBetweenLocations(coordinates, from);
  return found.toSorted((a, b) => distance(a) - distance(b));
}

/** Suggests places while people type, and tells where a chosen one lies. It asks nobody who they are. */
export const placeSearchRoutes = new Hono()
  .get('/proxy-api/google/:app', c => {
    const { search = '', language, ...position } = c.req.query();
    const inLanguage = languageOf(language);
    const found = search.trim() ? findPlaces(search, position) : [];
    return c.json(
      found.slice(0, MOST).map(place => ({
        id: String(places.indexOf(place)),
        primaryText: place.name[inLanguage],
        secondaryText: place.address[inLanguage],
      })),
    );
  })
  .get('/google', c => {
    const { placeId = '', language } = c.req.query();
    const place = /^\d+$/.test(placeId) ? places[Number(placeId)] : undefined;
    if (!place) throw new Refusal(404, 'この場所は見つかりませんでした。');
    const inLanguage = languageOf(language);
    const [name, address] = [place.name[inLanguage], place.address[inLanguage]];
    const fullAddress = inLanguage === 0 ? `${address} ${name}` : `${name}, ${address}`;
    return c.json({ coordinates: place.coordinates, fullAddress, name } satisfies LocationValue);
  });
