import { type AnimationName, type Content, label, lottie, together } from '../../../authoring';
import { card } from './popUp';

/** What a page shows while it waits for something. Needs `centred`. */
export const waitingPage = (): Content =>
  lottie('waiting', { width: 256, animation: { loop: true, show: true } });

/** How something has ended: an animation that plays once, above a card that says it. Needs `centred`. */
export const resultPage = (animation: AnimationName, message: string, answer: Content): Content => [
  lottie(animation, { width: 308, animation: { loop: false, show: true } }),
  // The lower edge of the animation is empty.
  together(
    card([
      label(message, { headingLevel: 1, side: 8, fontSize: 20, fontWeight: '600', textAlignment: 'center' }),
      answer,
    ]),
    { above: -40 },
  ),
];
