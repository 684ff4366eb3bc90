import {
  all,
  back,
  create,
  createForm,
  editForm,
  label,
  navigate,
  numberInput,
  routeRecord,
  row,
  screen,
  section,
  textInput,
  type Content,
} from '../../authoring';
import type { Actions } from '../../authoring/actions';
import { feed, fileUpload, locationInput, table, video } from '../../authoring/more';
import type { ScreenName } from '../../authoring/names';
import { tableReferences } from '../../authoring/values/tables';
import { datasourceId, tables } from './tables';

const { Trips } = tableReferences(datasourceId, tables);

/** The compiler knows the salon's screens alone. */
const nameOf = (title: string) => title as ScreenName;

export const LIST_BODY = 'List body';

const titleBar = (title: string) =>
  section(
    row(
      [
        label('Back', { width: 64, tap: back, color: '#616161' }),
        label(title, { headingLevel: 1, fontSize: 16, fontWeight: '600', textAlignment: 'center' }),
        label('', { width: 64 }),
      ],
      { above: 18, side: 16 },
    ),
    { pinned: 'top', height: 56, side: 0, padding: 0, backgroundColor: '@background', shadow: true },
  );

const page = (title: string, content: () => readonly Content[]) =>
  screen(nameOf(title), () => [titleBar(title), ...content()]);

const button = (text: string, tap: Actions) =>
  section(label(text, { color: '#ffffff', fontWeight: '600', textAlignment: 'center' }), {
    backgroundColor: '@secondary',
    borderRadius: 4,
    padding: 14,
    tap,
  });

const fields = {
  Name: { label: 'Name', required: true },
  Destination: { label: 'Destination', placeholder: 'Station, temple, park' },
  Ticket: { label: 'Ticket' },
  Photo: { label: 'Photo' },
  Travellers: { label: 'Travellers' },
  Departure: { label: 'Departure' },
  Booked: { label: 'Booked at' },
  Code: { label: 'Code' },
  Liked: { label: 'I like it' },
};

const pages = [
  page('Table', () => {
    const travellers = numberInput({ accessibleName: 'Travellers', placeholder: 'Travellers' });
    const trips = all(Trips)
      .where(trip => trip.Travellers.is(travellers.typed))
      .sortedBy(trip => trip.Booked, 'desc');
    return [
      travellers,
      table(
        trips,
        trip => [
          { label: 'Trip', shows: trip.Name, width: 150, lines: 'multiLine' },
          { label: 'Travellers', shows: trip.Travellers },
          { label: 'Liked', shows: trip.Liked },
          { label: 'Booked', shows: trip.Booked.inFull, width: 190 },
          { label: 'Departure', shows: trip.Departure.inFull },
          { label: 'Destination', shows: trip.Destination },
          { label: 'Ticket', shows: trip.Ticket },
          { label: 'Photo', shows: trip.Photo },
        ],
        {
          accessibleName: 'Trips',
          freezeFirstColumn: true,
          tap: () => navigate(nameOf('Edit a trip')),
          empty: { title: 'No trips', body: 'Nobody travels in such a number.' },
        },
      ),
      label('This stands below the table.'),
    ];
  }),

  page('Feed', () => [
    feed(all(Trips).sortedBy(trip => trip.Departure).paged, trip => ({
      picture: trip.Photo,
      lines: [trip.Name, [trip.Travellers, ' travellers'], trip.Departure.inFull],
      menu: { icon: 'more-vert', tap: navigate(nameOf('Edit a trip')) },
      caption: ['We go there soon: ', trip.Name],
      image: trip.Photo,
      counts: [[trip.Travellers, ' going'], 'Open to friends'],
      left: {
        toggles: trip.Liked,
        icons: { on: 'check-box', off: 'check-box-outline-blank' },
        label: 'Like',
        color: '#c62828',
      },
      secondLeft: { icon: 'share', label: 'Edit', tap: navigate(nameOf('Edit a trip')) },
    })),
  ]),

  page('Fields', () => {
    const name = textInput({ accessibleName: 'Name', placeholder: 'Name' });
    const ticket = fileUpload({ accessibleName: 'Ticket' });
    const destination = locationInput({ accessibleName: 'Destination', placeholder: 'Where to?' });
    const values = { Name: [name.typed], Ticket: ticket.chosen, Destination: destination.chosen };
    return [
      label('Places are suggested while you type.'),
      destination,
      ticket,
      name,
      button('Save as a new trip', [create(Trips, values), navigate(nameOf('Edit a trip'))]),
    ];
  }),

  page('New trip', () => [createForm(Trips, { fields, submit: 'Save', next: back })]),
  page('Edit a trip', () => [editForm(routeRecord(Trips), { fields, submit: 'Save', next: back })]),

  page('Video', () => [
    label('Starts at a tap'),
    video('https://example.com/video.mp4'),
    label('Plays by itself'),
    video('https://example.com/video.mp4', { autoPlay: true, loop: true }),
  ]),
];

const home = screen(nameOf('Objects'), () => [
  label('The runner’s other objects', { headingLevel: 1, fontSize: 20, fontWeight: '700', above: 24 }),
  ...[...pages.map(({ name }) => name), LIST_BODY]
    .filter(name => name !== 'Edit a trip')
    .map(name => button(name, navigate(nameOf(name), 'push'))),
]);

export const screens = [home, ...pages];
