import { renderAsync, screen } from '@testing-library/react-native';
import LottieView from 'lottie-react-native';
import { AccessibilityInfo } from 'react-native';
import { runnerProps } from '../../examples/runnerProps';
import { Lottie } from './Lottie';

const marked = { ip: 0, op: 240, markers: [{ cm: 'reduced motion', tm: 96, dr: 0 }] };

test.each([
  ['plays', marked, false, { autoPlay: true }],
  ['rests at its telling frame', marked, true, { autoPlay: false, progress: 0.4 }],
  ['rests at its last frame', { ip: 0, op: 100 }, true, { autoPlay: false, progress: 0.99 }],
])('%s', async (_, document, hasLessMotion, shown) => {
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(hasLessMotion);
  await renderAsync(<Lottie {...runnerProps} json={JSON.stringify(document)} />);
  expect(screen.UNSAFE_getByType(LottieView).props).toMatchObject(shown);
});
