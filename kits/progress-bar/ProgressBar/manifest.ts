import { boolean, color, component, group, number, text } from '../../shared/manifest';

export const ProgressBar = component(
  'progress-bars-kit',
  'ProgressBar',
  {
    progressValue: number(),
    maxValue: number(),
    accessibleName: text(),
    styles: group({
      progressColor: color(),
      backgroundColor: color(),
      rounding: number(),
      /** 0 fills the bar from the left, 1 from the right. */
      direction: number(),
      borderEnabled: boolean(),
      borderColor: color(),
      borderWidth: number(),
    }),
  },
  { resizeY: true },
);
