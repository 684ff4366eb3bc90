import { type AnimationName, type Content, label, lottie } from '../../../authoring';
import { card } from './popUp';

const WIDTH = 240;

/** What a page shows while it waits for something, with a line that says for what. Needs `centred`. */
export const waitingPage = (line?: string): Content => [
  lottie('waiting', { width: WIDTH, animation: { loop: true, show: true } }),
  line ? label(line, { textAlignment: 'center' }) : [],
];

/** How something has ended: an animation that plays once, above a card that says it. Needs `centred`. */
export const resultPage = (animation: AnimationName, message: string, answer: Content): Content => [
  lottie(animation, { width: WIDTH, animation: { loop: false, show: true } }),
  card([
    label(message, { headingLevel: 1, fontSize: 20, fontWeight: '700', textAlignment: 'center' }),
    answer,
  ]),
];
