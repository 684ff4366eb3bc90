import { boolean, component, group, text } from '../../shared/manifest';

export const Lottie = component(
  'lottie',
  'Lottie',
  {
    /** The animation document, as JSON text. */
    json: text(),
    animation: group({ loop: boolean(), show: boolean() }),
  },
  { resizeY: true },
);
