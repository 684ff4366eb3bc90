import {
  boolean,
  date,
  dateOnly,
  file,
  image,
  location,
  number,
  password,
  table,
  text,
} from '../../authoring/schema/fields';

export const datasourceId = 'examples';

/** One table with a field of each type. Its records lie in the memory of the development server. */
export const tables = {
  Trips: table('trips', {
    Name: text('name'),
    Travellers: number('travellers'),
    Liked: boolean('liked'),
    Booked: date('booked'),
    Departure: dateOnly('departure'),
    Photo: image('photo'),
    Ticket: file('ticket'),
    Destination: location('destination'),
    Code: password('code'),
  }),
};
