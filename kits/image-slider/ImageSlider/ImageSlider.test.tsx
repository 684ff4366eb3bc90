/*
 * Drives the whole slider with fake timers and made-up layout and scroll events, and reads the
 * picture on show from the label of the selected dot. The pages are 390 wide, so offsets of 0, 390
 * and 780 are the three pictures.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { records } from '../../examples/records';
import { runnerProps } from '../../examples/runnerProps';
import { ImageSlider } from './ImageSlider';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const picture = { image: 1 };
/**
 * The same picture three times; only the ids that records adds tell them apart.
 */
const three = records(picture, picture, picture);
const slider = (props = {}) => (
  <ImageSlider {...runnerProps} images={three} autoplay={{ enabled: true, autoplayTime: 3 }} {...props} />
);

function show(props = {}) {
  render(slider(props));
  // Without a _drawnWidth the slider draws nothing until it has been laid out, and the test
  // renderer sends no layout by itself.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 390, height: 260 } } });
}

/**
 * Goes in steps of a tenth of a second, each in its own act, so that React can render and set the
 * next timer in between. The rounding keeps the count of steps whole.
 */
function pass(seconds: number) {
  for (let tenth = 0; tenth < Math.round(seconds * 10); tenth++) act(() => jest.advanceTimersByTime(100));
}
const shown = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;
const scroll = (x: number) =>
  fireEvent.scroll(screen.getByTestId('pages'), { nativeEvent: { contentOffset: { x, y: 0 } } });

test('turns every three seconds and from the last picture to the first, and tells so', () => {
  const scrollAction = jest.fn(async () => {});
  show({ images: three.map(item => ({ ...item, scrollAction })) });
  const seen = [3, 6, 9].map(() => {
    pass(3);
    return shown();
  });
  expect(seen).toEqual(['2/3', '3/3', '1/3']);
  expect(scrollAction.mock.calls).toEqual([[1], [2], [0]]);
});

test('needs no layout where its width is known', () => {
  render(slider({ _drawnWidth: 390 }));
  expect(shown()).toBe('1/3');
});

// The press comes at 2.9 seconds; had the wait gone on, the page would have turned at 3.
test('a dot shows its picture and makes the wait begin anew', () => {
  show();
  pass(2.9);
  fireEvent.press(screen.getByRole('tab', { name: '3/3' }));
  pass(2.9);
  expect(shown()).toBe('3/3');
  pass(0.1);
  expect(shown()).toBe('1/3');
});

test('what the pages pass on the way back to the first is not on show', () => {
  show();
  pass(6);
  // The third page, 2 × 390. The offsets 500 and 300 below lie nearest the second one, which
  // mustn't be reported on the way.
  scroll(780);
  pass(3);
  scroll(500);
  scroll(300);
  expect(shown()).toBe('1/3');
  scroll(0);

  pass(2.9);
  expect(shown()).toBe('1/3');
  pass(0.1);
  expect(shown()).toBe('2/3');
});

test('a swipe is followed and makes the wait begin anew', () => {
  show();
  pass(2);
  // 250 is more than half of 390, so the second picture counts as shown.
  scroll(250);
  expect(shown()).toBe('2/3');
  pass(2.9);
  expect(shown()).toBe('2/3');
});

test('rests while its screen is covered, and stays in range when pictures go away', () => {
  show();
  pass(6);
  screen.rerender(slider({ topScreen: false }));
  pass(60);
  expect(shown()).toBe('3/3');

  // The third picture was on show and is gone, so the last of the two left takes its place.
  screen.rerender(slider({ images: three.slice(0, 2) }));
  expect(shown()).toBe('2/2');
  pass(3);
  expect(shown()).toBe('1/2');

  screen.unmount();
  // A timer left over here would go on turning pages of a slider that is gone.
  expect(jest.getTimerCount()).toBe(0);
});
