/*
 * Runs the location field in a browser document against a local service that answers searches and
 * lookups of a place. `openField` mounts the field and returns helpers that type, wait for choices
 * and pick one the way a mouse would. The tests cover answers that arrive out of order, the
 * device's location before and after it is known, and what remains when the field is left. Delays
 * are set per search text, and the state shared between tests is reset before each one.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { OverlayHost } from '../../../context/overlay';
import { getValue } from '../../../data/store/formInputs';
import { placeFound, positionFailed } from '../../../data/store/location';
import { getCurrentToast } from '../../../data/store/toasts';
import { app } from '../../../data/testing/salon';
import { startService, type Asked } from '../../../data/testing/startService';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { prepareScreen } from '../../testing/prepareScreen';
import { LocationInput } from './LocationInput';

// React looks for this global flag; without it, updates inside `act` bring warnings.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const castle = {
  coordinates: { latitude: 35.18, longitude: 136.9 },
  name: 'Castle',
  fullAddress: 'Castle, Nagoya',
};

let service: Awaited<ReturnType<typeof startService>>;
/**
 * What `openField` leaves to be undone, in order: first the React root, then its element.
 */
const unmount: (() => void)[] = [];
/** How long the answer to a search takes. */
let delays: Readonly<Record<string, number>> = {};

/**
 * The base address only serves to parse a relative URL; just the query is used.
 */
const queryOf = ({ url }: Asked) => new URL(url, 'http://service').searchParams;

// A request without `search` counts as the lookup of a chosen suggestion and gets the castle. The
// text "too much" gets an error with a message; any other is answered after its own delay, with
// one suggestion named after it.
beforeEach(async () => {
  delays = {};
  service = await startService(async asked => {
    const search = queryOf(asked).get('search');
    if (search === null) return { body: castle };
    if (search === 'too much') return { status: 429, body: { message: 'Ask again later.' } };
    await new Promise(resolve => setTimeout(resolve, delays[search] ?? 0));
    return { body: [{ id: '1', primaryText: `${search} found`, secondaryText: '' }] };
  });
});
afterEach(async () => {
  // `splice(0)` empties the list as it hands it over, so nothing is unmounted twice. The field
  // goes before the service that it talks to.
  await act(async () => unmount.splice(0).forEach(end => end()));
  service.stop();
});

const wait = (ms: number) => act(() => new Promise(resolve => setTimeout(resolve, ms)));
/** However busy the machine is. React shows what is new when an "act" ends. */
async function until(holds: () => boolean) {
  while (!holds()) await wait(10);
}

async function openField() {
  const field = objectOf('place', 0, 48, { type: 'locationInput', attributes: { accessibleName: 'Place' } });
  const { element, store } = prepareScreen(
    { ...screenOf([field]), layoutVersion: '' },
    {
      classes: { locationInput: LocationInput },
      context: { getApp: () => app, getBaseAPIURL: () => service.baseURL },
    },
  );
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  unmount.push(
    () => root.unmount(),
    () => page.remove(),
  );
  await act(async () => root.render(<OverlayHost>{element}</OverlayHost>));
  const input = page.querySelector('input')!;
  const choices = () => [...page.querySelectorAll<HTMLElement>('[role=option]')];
  const value = () => getValue(store.getState(), 'place');
  return {
    store,
    input,
    async type(text: string) {
      await act(async () => {
        input.focus();
        // React keeps track of the value set through the element itself and would ignore the event
        // as no change. The prototype's setter goes round that tracking, so `onChangeText` is
        // called.
        Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
        input.dispatchEvent(new Event('input', { bubbles: true }));
      });
    },
    /** What can be chosen, once there is so much. */
    async choices(count: number) {
      await until(() => choices().length >= count);
      return choices().map(({ textContent }) => textContent);
    },
    /** Chooses what stands there, once it does. */
    async choose(index: number) {
      await until(() => choices().length > index);
      const choice = choices()[index]!;
      // `dispatchEvent` gives false when a listener prevented the default, which for a mousedown
      // is moving the focus. So true means that the field keeps its focus during the click.
      const isFocusKept = !choice.dispatchEvent(
        new MouseEvent('mousedown', { bubbles: true, cancelable: true }),
      );
      await act(async () => choice.click());
      return isFocusKept;
    },
    value,
    /** The place that the field holds, once there is one. */
    async place() {
      await until(() => Boolean(value()));
      return value();
    },
  };
}

test('a late answer never replaces a newer one, and the chosen place is stored', async () => {
  const field = await openField();
  // "ca" is answered after 500 ms. By 300 ms it has been asked for but not answered; "castle" then
  // overtakes it. The wait of 600 ms lets the late answer come in, and the choices must still be
  // those for "castle".
  delays = { ca: 500 };
  await field.type('ca');
  await wait(300);
  await field.type('castle');
  await wait(600);
  expect(await field.choices(2)).toEqual(['Current Device Location', 'castle found']);
  expect(await field.choose(1)).toBe(true);
  expect(await field.place()).toEqual(castle);
  expect(field.input.value).toBe('Castle, Nagoya');

  // Three requests: the two searches and the lookup of the chosen place. They agree in their
  // `token` parameter.
  expect(service.asked.map(({ token }) => token)).toEqual([undefined, undefined, undefined]);
  expect(new Set(service.asked.map(asked => queryOf(asked).get('token'))).size).toBe(1);
});

test('where the device is counts once it is known, whatever failed before', async () => {
  const field = await openField();
  await act(async () => field.input.focus());
  // The first choice is the device's location, which isn't known yet, so a toast appears instead
  // of a place.
  await field.choose(0);
  expect(getCurrentToast(field.store.getState())?.body).toBe('Location Data Is Not Available');
  await act(async () => {
    // A failure followed by a found place: the later choice must yield the castle regardless of
    // the failure.
    field.store.dispatch(positionFailed({ code: 2 }));
    field.store.dispatch(placeFound(castle));
  });
  await wait(50);
  await field.choose(0);
  expect(field.value()).toEqual(castle);
});

test('a text that is no place goes when the field is left; only an emptied field takes its place away', async () => {
  const field = await openField();
  await field.type('too much');
  const findAlert = () => document.querySelector('[role=alert]');
  await until(() => findAlert() !== null);
  expect(findAlert()?.textContent).toBe('Ask again later.');
  await field.type('castle');
  await field.choose(1);
  await field.place();
  // Only part of the address, and nothing is chosen, so blurring brings back the full text and the
  // stored value is still the castle.
  await field.type('Castle, Nago');
  await act(async () => field.input.blur());
  expect([field.input.value, field.value()]).toEqual(['Castle, Nagoya', castle]);
  // Emptying stores null at once; the blur afterwards must not bring the castle back.
  await field.type('');
  await act(async () => field.input.blur());
  expect([field.input.value, field.value()]).toEqual(['', null]);
});
