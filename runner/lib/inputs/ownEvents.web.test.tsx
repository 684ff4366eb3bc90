import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { objectOf, screenOf } from '../../layout/testing/screenOf';
import { Checkbox } from '../components/Checkbox/Checkbox';
import { Input } from '../components/Input/Input';
import { prepareScreen } from '../testing/prepareScreen';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('what is done in a field of a card is not done to the card', async () => {
  const navigate = jest.fn();
  const card = objectOf('card', 0, 200, {
    type: 'section',
    link: { target: 'next' },
    children: [
      objectOf('title', 0, 20),
      objectOf('name', 20, 48, { type: 'input', attributes: { accessibleName: 'Name' } }),
      objectOf('agreed', 80, 24, { type: 'checkbox', attributes: { accessibleName: 'Agreed' } }),
    ],
  });
  // Nothing has a size here, so nothing is laid out.
  const { element } = prepareScreen(
    { ...screenOf([card]), layoutVersion: '' },
    {
      classes: { input: Input, checkbox: Checkbox },
      context: { navigate, getBindings: () => ({}) },
    },
  );
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  await act(async () => root.render(element));

  const find = (name: string) => place.querySelector<HTMLElement>(`[aria-label=${name}]`)!;
  const click = (target: HTMLElement) => act(async () => target.click());
  /** Whether the button around the target would take the key as its own. */
  const isLeftToCard = (target: HTMLElement, type: string, key: string) =>
    act(async () => target.dispatchEvent(new KeyboardEvent(type, { key, bubbles: true, cancelable: true })));

  await click(find('Name'));
  await click(find('Agreed'));
  expect(find('Agreed').getAttribute('aria-checked')).toBe('true');
  expect(await isLeftToCard(find('Name'), 'keyup', ' ')).toBe(false);
  expect(await isLeftToCard(find('Agreed'), 'keydown', 'Enter')).toBe(false);
  expect(navigate).not.toHaveBeenCalled();

  await click(place.querySelector('button')!);
  expect(navigate).toHaveBeenCalledTimes(1);
  await act(async () => root.unmount());
});
