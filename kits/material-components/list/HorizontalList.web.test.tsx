import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { records } from '../../examples/records';
import { runnerProps } from '../../examples/runnerProps';
import { HorizontalImageList } from '../HorizontalImageList/HorizontalImageList';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('a mouse drags a row of pictures, and taps none by it', async () => {
  const clickActions = jest.fn(async () => true);
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  await act(async () =>
    root.render(
      <HorizontalImageList {...runnerProps} imageList={records({ clickActions }, { clickActions })} />,
    ),
  );
  const picture = place.querySelector('button')!;
  const mouse = (clientX: number, ...types: readonly string[]) =>
    act(async () => {
      for (const type of types) {
        const event = new MouseEvent(type, { bubbles: true, cancelable: true, clientX });
        picture.dispatchEvent(Object.assign(event, { pointerType: 'mouse' }));
      }
    });
  const scrolled = () => Math.max(...[...place.querySelectorAll('*')].map(({ scrollLeft }) => scrollLeft));

  await mouse(300, 'pointerdown');
  await mouse(180, 'pointermove');
  // The browser sends both in one go.
  await mouse(180, 'pointerup', 'click');
  expect(scrolled()).toBe(120);
  expect(clickActions).not.toHaveBeenCalled();

  await new Promise(resolve => setTimeout(resolve));
  await mouse(180, 'click');
  expect(clickActions).toHaveBeenCalledTimes(1);
  await act(async () => root.unmount());
});
