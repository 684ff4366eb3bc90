import { DAY } from '../../runner/data/pure/dates';
import type { StoredRecord } from '../../runner/definition/record';
import { places } from '../services/places';

const COUNT = 1000;

const photos = ['shop-aoyama', 'shop-nagoya', 'shop-kyoto', 'menu-cut', 'notice-summer-holiday'];
const kinds = ['Weekend in', 'A day at', 'Family trip to', 'Autumn leaves at', 'Meeting near'];

const MINUTE = 60_000;
const START = Date.parse('2027-01-01T00:00:00Z');

const pick = <T>(from: readonly T[], index: number): T => from[index % from.length]!;

/** The example's records: always the same, so that a screenshot can be compared. */
export const makeTrips = (): Map<number, StoredRecord> =>
  new Map(
    Array.from({ length: COUNT }, (_, index) => {
      const id = index + 1;
      const { name, address, coordinates } = pick(places, index * 7);
      const trip: StoredRecord = {
        id,
        name: `${pick(kinds, index)} ${name[1]}`,
        travellers: 1 + ((index * 5) % 9),
        liked: index % 4 === 0,
        booked: new Date(START - index * 97 * MINUTE).toISOString(),
        departure: new Date(START + index * DAY).toISOString().slice(0, 10),
        photo: { url: `demo/${pick(photos, index)}.png` },
        ticket: index % 3 === 0 ? { url: `ticket-${id}.txt`, filename: `ticket-${id}.txt`, size: 12 } : null,
        destination: { coordinates, name: name[1], fullAddress: `${name[1]}, ${address[1]}` },
      };
      return [id, trip];
    }),
  );
